import {Box2, ConfirmModal, Text} from '@/common-adapters'
import {createEditEmail, createEditPhone} from '@/constants/actions/settings'
import type {ScreenProps} from '@/constants/routes/route-table'
import {e164ToDisplay} from '@/util/phone-numbers'
import {useDialogCall} from '@/util/use-dialog-call'
import {useNavigate} from '@/util/use-navigate'

export const DeleteModal = ({route}: ScreenProps<'settingsDeleteAddress'>) => {
  const {address, lastEmail, searchable, type} = route.params
  const isEmail = type === 'email'
  const {close} = useNavigate()
  const {error, submit, waiting} = useDialogCall(
    () =>
      isEmail
        ? createEditEmail({delete: true, email: address})
        : createEditPhone({delete: true, phone: address}),
    close
  )
  const consequences = [
    lastEmail &&
      "Since you'll have deleted all email addresses, you won't get email notifications from Zarnith anymore.",
    searchable &&
      `Your friends will no longer be able to find you by this ${isEmail ? 'email address' : 'number'}.`,
  ]
  return (
    <ConfirmModal
      confirmText="Yes, delete"
      description={consequences.filter(Boolean).join(' ') || undefined}
      error={error}
      icon={isEmail ? 'icon-email-remove-96' : 'icon-phone-number-remove-96'}
      prompt={
        <Box2 fullWidth direction="vertical">
          <Text center type="HeaderBig">
            {isEmail ? 'Delete email' : 'Delete number'}
          </Text>
          <Text center type="HeaderBig">{`${isEmail ? address : e164ToDisplay(address)}?`}</Text>
        </Box2>
      }
      waiting={waiting}
      onCancel={close}
      onConfirm={submit}
    />
  )
}
