/*
 * Lets the user pick images, give each an alias and send them all as emoji to one conversation.
 * Picked paths become rows in state; alias edits and removals rewrite those rows, and sending
 * turns them into parallel arrays for the RPC. After a partial failure the rows that went through
 * are dropped and the rest stay with their errors, so another submit sends just what is left.
 * Without rows the step shows the picker prompt instead.
 */
import {useState} from 'react'
import {Image} from 'react-native'
import {Box, Box2, CancelLink, Icon, Text} from '@/common-adapters'
import {createClearModals} from '@/constants/actions/route-tree'
import {keyToConversationID, noConversationIDKey} from '@/constants/chat/ids'
import {localAddEmojisRpcPromise} from '@/constants/protocol/chat1'
import type {ScreenProps} from '@/constants/routes/route-table'
import {noTeamID} from '@/constants/teams/ids'
import {sourceOf} from '@/platform/files'
import {globalStyles} from '@/styles'
import {useDispatch} from '@/util/container'
import {pickImages} from '@/util/media-pickers'
import {useCall} from '@/util/use-call'
import {useDialogCall} from '@/util/use-dialog-call'
import {AddButton} from '../common/add-button'
import {Step} from '../common/step'
import {AliasInput} from './alias-input'

interface EmojiToAdd {
  alias: string
  /**
   * Message from the last send. Editing the alias spreads the old row, so the message stays until
   * the next send replaces it.
   */
  error?: string
  /**
   * Identifies the row: React key, target of edits and removal, and the key under which the send
   * result is looked up.
   */
  path: string
}

export const AddEmojiModal = ({route}: ScreenProps<'teamAddEmoji'>) => {
  const {conversationIDKey, onChange} = route.params
  const dispatch = useDispatch()
  const [rows, setRows] = useState<ReadonlyArray<EmojiToAdd>>([])
  const leave = () => dispatch(createClearModals())
  const picking = useCall(async () => {
    const paths = await pickImages()
    // The updater form matters because the picker is awaited and rows may have changed meanwhile.
    // With a row for a, picking a and b adds just b, and a keeps its alias.
    setRows(old => [
      ...old,
      ...paths.filter(path => !old.some(row => row.path === path)).map(path => ({alias: '', path})),
    ])
  })
  const send = async () => {
    // The three arrays are matched by index, so all are mapped from the same rows in the same
    // order.
    const {failedFilenames, successFilenames} = await localAddEmojisRpcPromise({
      aliases: rows.map(({alias}) => alias),
      allowOverwrite: rows.map(() => false),
      convID: keyToConversationID(conversationIDKey),
      filenames: rows.map(({path}) => path),
    })
    // Runs before failures are looked at, so the opener also hears of a partly successful send.
    if (successFilenames?.length) onChange?.()
    const failures = Object.keys(failedFilenames ?? {}).length
    if (failures === 0) return
    // With rows a, b, c, success for a and failures for b and c, this leaves b and c with their
    // messages. It must precede the throw, which then reports "Failed to add 2 emoji."
    setRows(old =>
      old
        .filter(({path}) => !successFilenames?.includes(path))
        .map(row => ({...row, error: failedFilenames?.[row.path]?.uidisplay}))
    )
    throw new Error(`Failed to add ${failures} emoji.`)
  }
  const upload = useDialogCall(send, leave)
  const pick = () => picking.submit()
  // Also gates the upload error below, which would have nothing to refer to once the last row is
  // removed.
  const hasRows = rows.length > 0
  return (
    <Step
      button={
        hasRows
          ? {
              disabled: conversationIDKey === noConversationIDKey,
              label: 'Add emoji',
              onClick: () => upload.submit(),
              waiting: upload.waiting,
            }
          : {label: 'Choose Images', onClick: pick}
      }
      error={picking.error ?? (hasRows ? upload.error : undefined)}
      isLocked={upload.waiting}
      left={<CancelLink isOverdue={upload.waiting} onClick={leave} />}
      picture="icon-illustration-emoji-add-460-96"
      teamID={noTeamID}
      title="Add emoji"
    >
      {hasRows ? (
        <>
          <Text type="BodySmall">
            {rows.length === 1 ? 'Choose an alias for this emoji:' : 'Choose aliases for these emoji:'}
          </Text>
          {rows.map(({alias, error, path}) => (
            <Box2 key={path} fullWidth alignItems="center" direction="horizontal" gap="tiny">
              <Image resizeMode="contain" source={{uri: sourceOf(path)}} style={{height: 40, width: 40}} />
              <Box style={globalStyles.flexOne}>
                <AliasInput
                  alias={alias}
                  error={error}
                  onChangeAlias={text =>
                    setRows(rows.map(row => (row.path === path ? {...row, alias: text} : row)))
                  }
                />
              </Box>
              <Icon
                hint="Remove image"
                padding="xtiny"
                type="iconfont-remove"
                onClick={() => setRows(rows.filter(row => row.path !== path))}
              />
            </Box2>
          ))}
          <AddButton hint="Add an image" onClick={pick} />
        </>
      ) : (
        <>
          <Text center type="Body">
            Choose images from your library
          </Text>
          <Text center type="BodySmall">
            Maximum 256KB per image.
          </Text>
        </>
      )}
    </Step>
  )
}
