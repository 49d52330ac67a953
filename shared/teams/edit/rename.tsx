/*
 * Renames the last part of a subteam's name and leaves its parent as it is. The typed text is
 * checked for forbidden characters only on confirming, by button or Enter; a name that passes goes
 * to the call, and the dialog closes on success. Faults found here and errors from the call share
 * one line.
 */
import {useState} from 'react'
import {Avatar, Box2, CancelLink, ErrorLine, footerWith, Modal, NewInput, Text} from '@/common-adapters'
import {createRenameTeam} from '@/constants/actions/teams'
import type {ScreenProps} from '@/constants/routes/route-table'
import {niceError} from '@/engine/errors'
import {globalMargins} from '@/styles'
import {useDialogCall} from '@/util/use-dialog-call'
import {useNavigate} from '@/util/use-navigate'

/**
 * Gives the first fault or an empty text: '_dev' and 'a__b' get the underscore message, 'a-b' and
 * 'a.b' the one about characters, and 'dev_' passes.
 */
const faultOf = (name: string) => {
  if (/^_|__/.test(name))
    return "Teamnames can't start with underscores or use double underscores to avoid confusion."
  return /\W/.test(name) ? 'Teamnames can only use letters (a-z), numbers, and underscores.' : ''
}

export const RenameTeam = ({route}: ScreenProps<'teamRename'>) => {
  const {teamname} = route.params
  const {close} = useNavigate()
  // Everything before the last dot: 'acme.ops.dev' gives 'acme.ops', and 'dev' is left as the
  // placeholder.
  const parent = teamname.slice(0, teamname.lastIndexOf('.'))
  const [name, setName] = useState('')
  const [fault, setFault] = useState('')
  const newName = `${parent}.${name}`
  const {error, submit, waiting} = useDialogCall(() => createRenameTeam({newName, oldName: teamname}), close)
  const isTooShort = name.length < 2
  const rename = () => {
    // Enter gets here even while the button is disabled.
    if (isTooShort) return
    if (newName === teamname) return close()
    setFault(faultOf(name))
    // Asks again because `fault` still has its old value in this render.
    if (!faultOf(name)) submit()
  }
  const problem = fault || niceError(error)
  return (
    <Modal
      footer={footerWith({disabled: isTooShort, label: 'Rename', onClick: rename, waiting})}
      header={{leftButton: <CancelLink isLocked={waiting} onClick={close} />, title: 'Rename subteam'}}
    >
      <Box2 direction="vertical" gap="tiny" style={{padding: globalMargins.small}}>
        <Avatar isTeam size={64} style={{alignSelf: 'center'}} teamname={teamname} />
        <Text center type="BodySmall">{`Subteam of ${parent}`}</Text>
        <NewInput
          autoFocus
          autoCapitalize="none"
          disabled={waiting}
          error={!!problem}
          maxLength={16}
          placeholder={teamname.slice(parent.length + 1)}
          textType="BodySemibold"
          value={name}
          onChangeText={setName}
          onEnterKeyDown={rename}
        />
        <ErrorLine error={problem} />
        <Text type="BodySmall">
          {name ? 'This team will be named ' : 'Write a name to see a preview.'}
          {!!name && <Text type="BodySmallSemibold">{newName.toLowerCase()}</Text>}
        </Text>
      </Box2>
    </Modal>
  )
}
