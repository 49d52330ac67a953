import {Avatar, Box, Button, ConfirmModal, Icon} from '@/common-adapters'
import {createDeleteAccountForever} from '@/constants/actions/settings'
import {useSelector} from '@/util/container'
import {HiddenString} from '@/util/hidden-string'
import {useCall} from '@/util/use-call'
import {useNavigate} from '@/util/use-navigate'
import {PasswordCheck, usePasswordCheck} from '../password/check'

const consequences = [
  'No one will be able to use this username ever, including yourself.',
  'You will lose your personal chats, files and git data.',
  "You will be removed from teams. If you were the last owner or admin of a team, it'll be orphaned and unrecoverable.",
]

// After a deletion neither screen closes itself: both go with the user.

export const DeleteConfirm = () => {
  const {close, open} = useNavigate()
  const username = useSelector(({config}) => config.username)
  const hasPassword = useSelector(({settings}) => !settings.password.randomPW)
  const {error, submit, waiting} = useCall(() => createDeleteAccountForever())
  const askForPassword = () => open('checkPassphraseBeforeDeleteAccount')
  return (
    <ConfirmModal
      confirmText="Yes, permanently delete it"
      consequences={consequences}
      description="This cannot be undone. By deleting this account, you agree that:"
      error={error}
      header={
        <Box>
          <Avatar size={64} username={username} />
          <Icon style={corner} type="icon-team-delete-28" />
        </Box>
      }
      prompt="Permanently delete your account?"
      waiting={waiting}
      onCancel={close}
      onConfirm={hasPassword ? askForPassword : submit}
    />
  )
}

const corner = {bottom: -6, position: 'absolute', right: -6} as const

export const CheckPassphraseMobile = () => {
  const check = usePasswordCheck()
  const {error, submit, waiting} = useCall(() =>
    createDeleteAccountForever({passphrase: new HiddenString(check.password)})
  )
  return (
    <PasswordCheck
      check={check}
      error={error}
      footer={
        <Button
          fullWidth
          disabled={check.isCorrect || !check.password}
          label="Authorize"
          waiting={check.waiting}
          onClick={check.run}
        />
      }
      isLocked={waiting}
      why="You will need it to delete this account."
      onEnter={check.run}
    >
      {check.isCorrect && <Button label="Delete forever" type="Danger" waiting={waiting} onClick={submit} />}
    </PasswordCheck>
  )
}
