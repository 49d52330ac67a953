/*
 * Adds a second name to an existing emoji. The emoji comes from the route or from the chooser,
 * which reports back through a callback; either way its text is kept as the name to send and also
 * turned into a proposal for the alias field. Submitting calls the service with both, and on
 * success the modals are cleared before the opener is told.
 */
import {useState} from 'react'
import {Box2, Button, CancelLink, Icon, Text} from '@/common-adapters'
import {
  emojiDataToRenderableEmoji,
  getEmojiStr,
  RPCToEmojiData,
  renderEmoji,
} from '@/common-adapters/emoji/renderable'
import {createClearModals} from '@/constants/actions/route-tree'
import {keyToConversationID, noConversationIDKey} from '@/constants/chat/ids'
import type {RenderableEmoji} from '@/constants/chat/reacjis'
import type {Emoji} from '@/constants/protocol/calls/chat-records'
import {localAddEmojiAliasRpcPromise} from '@/constants/protocol/chat1'
import type {ScreenProps} from '@/constants/routes/route-table'
import {noTeamID} from '@/constants/teams/ids'
import {niceError} from '@/engine/errors'
import {useDispatch} from '@/util/container'
import {useDialogCall} from '@/util/use-dialog-call'
import {useNavigate} from '@/util/use-navigate'
import {Step} from '../common/step'
import {AliasInput} from './alias-input'

/**
 * `text` is what the service gets as the existing alias; `emoji` is only for drawing.
 */
interface Chosen {
  emoji: RenderableEmoji
  text: string
}

/**
 * ':+1::skin-tone-2:' first becomes ':+1-skin-tone-2:' and then '+1-skin-tone-2'. In the other
 * order the double colon would vanish without leaving a hyphen.
 */
const proposeAlias = (text = '') => text.replaceAll('::', '-').replaceAll(':', '')

const toChosen = (emoji: Emoji): Chosen => {
  const data = RPCToEmojiData(emoji, false)
  return {emoji: emojiDataToRenderableEmoji(data), text: getEmojiStr(data)}
}

export const AddAliasModal = ({route}: ScreenProps<'teamAddEmojiAlias'>) => {
  const {conversationIDKey, defaultSelected, onChange} = route.params
  const dispatch = useDispatch()
  const {open} = useNavigate()
  const [chosen, setChosen] = useState(defaultSelected && toChosen(defaultSelected))
  const [alias, setAlias] = useState(proposeAlias(chosen?.text))
  const leave = () => dispatch(createClearModals())
  const {error, submit, waiting} = useDialogCall(
    async (existingAlias: string) => {
      const answer = await localAddEmojiAliasRpcPromise({
        convID: keyToConversationID(conversationIDKey),
        existingAlias,
        newAlias: alias,
      })
      // The call can resolve and still carry an error; throwing it makes the dialog call fail, so
      // the modal stays open and shows it.
      if (answer.error) throw new Error(answer.error.uidisplay)
    },
    () => {
      leave()
      onChange?.()
    }
  )
  // A new choice replaces whatever was typed as an alias. The changed text is also the input's
  // key, so the input is mounted anew and takes the focus.
  const onPickAction = (text: string, emoji: RenderableEmoji) => {
    setChosen({emoji, text})
    setAlias(proposeAlias(text))
  }
  const choose = () =>
    open({
      props: {
        conversationIDKey,
        hideFrequentEmoji: true,
        onlyTeamCustomEmoji: true,
        onPickAction,
        small: true,
      },
      selected: 'chatChooseEmoji',
    })
  const disabled = !chosen || conversationIDKey === noConversationIDKey
  const add = () => {
    // Enter in the alias field comes here without passing the disabled button.
    if (!disabled) submit(chosen.text)
  }
  return (
    <Step
      button={{disabled, label: 'Add an alias', onClick: add, waiting}}
      isLocked={waiting}
      left={<CancelLink isOverdue={waiting} onClick={leave} />}
      picture="icon-illustration-emoji-alias-460-96"
      teamID={noTeamID}
      title="Add an alias"
    >
      <Text type="BodySemibold">Choose an existing emoji:</Text>
      <Box2 fullWidth alignItems="center" direction="horizontal" gap="small">
        {chosen ? renderEmoji({emoji: chosen.emoji, size: 32}) : <Icon fontSize={20} type="iconfont-emoji" />}
        <Button label="Choose emoji" mode="Secondary" onClick={choose} />
      </Box2>
      <Box2 fullWidth direction="vertical" gap="tiny" style={!chosen && {opacity: 0.4}}>
        <Text type="BodySemibold">Enter an alias:</Text>
        <AliasInput
          key={chosen?.text}
          alias={alias}
          autoFocus={!!chosen}
          disabled={!chosen}
          error={niceError(error)}
          onChangeAlias={setAlias}
          onEnterKeyDown={add}
        />
      </Box2>
    </Step>
  )
}
