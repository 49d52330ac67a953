import {useState} from 'react'
import {
  Banner,
  Box2,
  CancelLink,
  Checkbox,
  footerWith,
  Icon,
  Modal,
  PasswordInput,
  Text,
} from '@/common-adapters'
import {niceError} from '@/engine/errors'
import {globalMargins, useColors} from '@/styles'

const shortest = 8

interface UpdatePasswordProps {
  error?: Error
  /** A new password would delete it. */
  hasPGPKeyOnServer?: boolean
  /** There is none yet that the user knows. */
  hasRandomPW: boolean
  onCancel?: () => void
  onSave: (password: string) => void
  saveLabel?: string
  waitingForResponse: boolean
}

/** A whole screen on which the user types a new password, twice. */
export const UpdatePassword = ({
  error,
  hasPGPKeyOnServer,
  hasRandomPW,
  onCancel,
  onSave,
  saveLabel = 'Save',
  waitingForResponse,
}: UpdatePasswordProps) => {
  const [password, setPassword] = useState('')
  const [confirmation, setConfirmation] = useState('')
  const [showTyping, setShowTyping] = useState(false)
  const canSave = password.length >= shortest && password === confirmation
  const save = () => canSave && !waitingForResponse && onSave(password)
  const warning = error
    ? niceError(error)
    : hasPGPKeyOnServer &&
      "Changing your password will delete your PGP key from Zarnith, and you'll need to generate or upload one again."
  return (
    <Modal
      banners={!!warning && <Banner color="yellow">{warning}</Banner>}
      footer={footerWith({disabled: !canSave, label: saveLabel, onClick: save, waiting: waitingForResponse})}
      header={{
        leftButton: onCancel && <CancelLink isLocked={waitingForResponse} onClick={onCancel} />,
        title: hasRandomPW ? 'Set a password' : 'Change password',
      }}
    >
      <Box2 direction="vertical" gap="xsmall" style={body}>
        <Text center type="Body">
          A password is required for you to sign out and sign back in.
        </Text>
        <PasswordInput
          autoFocus
          placeholder="New password"
          showTyping={showTyping}
          textContentType="newPassword"
          value={password}
          onChangeText={setPassword}
        />
        <PasswordInput
          placeholder="Confirm password"
          showTyping={showTyping}
          textContentType="newPassword"
          value={confirmation}
          onChangeText={setConfirmation}
          onEnterKeyDown={save}
        />
        <Hint differs={!!password && !!confirmation && password !== confirmation} isGood={canSave} />
        <Checkbox checked={showTyping} label="Show typing" onCheck={setShowTyping} />
      </Box2>
    </Modal>
  )
}

const Hint = ({differs, isGood}: {differs: boolean; isGood: boolean}) => {
  const colors = useColors()
  if (differs) return <Text type="BodySmallError">Passwords must match.</Text>
  if (!isGood) return <Text type="BodySmall">Password must be at least 8 characters.</Text>
  return (
    <Box2 direction="horizontal" gap="xtiny">
      <Icon color={colors.green} sizeType="Small" type="iconfont-check" />
      <Text type="BodySmallSuccess">Passwords match.</Text>
    </Box2>
  )
}

const body = {padding: globalMargins.small}
