import {type ReactNode, useState} from 'react'
import {Banner, Box2, CancelLink, Checkbox, ErrorBanner, Modal, PasswordInput, Text} from '@/common-adapters'
import {createCheckPassword, createResetCheckPasswordIsCorrect} from '@/constants/actions/settings'
import {globalMargins} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import {HiddenString} from '@/util/hidden-string'
import {useCall} from '@/util/use-call'
import {useNavigate} from '@/util/use-navigate'
import {useCleanSlate} from '../hooks'

/** The verdict is always about what stands in the field now. */
export const usePasswordCheck = () => {
  const dispatch = useDispatch()
  const isCorrect = useSelector(({settings}) => settings.checkPasswordIsCorrect)
  const [password, setPassword] = useState('')
  useCleanSlate(createResetCheckPasswordIsCorrect)
  const {error, submit, waiting} = useCall(() => createCheckPassword({password: new HiddenString(password)}))
  const type = (text: string) => {
    setPassword(text)
    dispatch(createResetCheckPasswordIsCorrect())
  }
  return {error, isCorrect, password, run: () => password && submit(), type, waiting}
}

interface PasswordCheckProps {
  check: ReturnType<typeof usePasswordCheck>
  children?: ReactNode
  /** Of what the password was needed for. */
  error?: Error
  footer: ReactNode
  /** What the password was needed for is under way, and can't be called back. */
  isLocked: boolean
  onEnter: () => void
  why: string
}

/** A screen on which the user shows that they know their password. */
export const PasswordCheck = ({
  check,
  children,
  error,
  footer,
  isLocked,
  onEnter,
  why,
}: PasswordCheckProps) => {
  const {close} = useNavigate()
  const [showTyping, setShowTyping] = useState(false)
  return (
    <Modal
      banners={
        <>
          {check.isCorrect === false && <Banner color="red">Wrong password. Please try again.</Banner>}
          {check.isCorrect && <Banner color="green">Your password is correct.</Banner>}
          <ErrorBanner error={check.error ?? error} />
        </>
      }
      footer={{content: footer}}
      header={{leftButton: <CancelLink isLocked={isLocked} onClick={close} />}}
    >
      <Box2 direction="vertical" gap="small" style={body}>
        <Box2 direction="vertical" gap="xtiny">
          <Text center type="Header">
            Do you know your password?
          </Text>
          <Text center type="Body">
            {why}
          </Text>
        </Box2>
        <PasswordInput
          error={check.isCorrect === false}
          placeholder="Your password"
          showTyping={showTyping}
          value={check.password}
          onChangeText={check.type}
          onEnterKeyDown={onEnter}
        />
        <Checkbox checked={showTyping} label="Show typing" onCheck={setShowTyping} />
        {children}
      </Box2>
    </Modal>
  )
}

const body = {padding: globalMargins.small, paddingTop: globalMargins.medium}
