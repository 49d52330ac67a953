import {
  Box2,
  Button,
  CancelLink,
  ClickableBox,
  Icon,
  LoadFailed,
  Modal,
  ProgressIndicator,
  Text,
} from '@/common-adapters'
import {createLogout} from '@/constants/actions/config'
import {createLoadHasRandomPw} from '@/constants/actions/settings'
import {globalMargins, globalStyles} from '@/styles'
import {useOnceTrue, useSelector} from '@/util/container'
import {useCall} from '@/util/use-call'
import {useLoadAction} from '@/util/use-load-action'
import {useNavigate} from '@/util/use-navigate'
import {ChangePassword} from './password'
import {PasswordCheck, usePasswordCheck} from './password/check'

/** Lets nobody leave who couldn't come back. */
export const LogoutContainer = () => {
  const {close} = useNavigate()
  const randomPW = useSelector(({settings}) => settings.password.randomPW)
  // The form stays for the moment between the new password and the sign-out.
  const needsPassword = useOnceTrue(!!randomPW)
  const {error, reload} = useLoadAction(createLoadHasRandomPw())
  if (needsPassword) return <ChangePassword hasRandomPW thenSignOut saveLabel="Sign out" />
  if (randomPW === false) return <LogOut />
  return (
    <Modal header={{leftButton: <CancelLink onClick={close} />}}>
      <Box2 centerChildren direction="vertical" style={globalStyles.flexOne}>
        {error ? (
          <LoadFailed error={error} what="your account" onRetry={reload} />
        ) : (
          <ProgressIndicator type="Large" />
        )}
      </Box2>
    </Modal>
  )
}

const LogOut = () => {
  const check = usePasswordCheck()
  const {error, submit: signOut, waiting: isSigningOut} = useCall(createLogout)
  const footer = check.isCorrect ? (
    <Button
      fullWidth
      label="Safely sign out"
      type="Success"
      waiting={isSigningOut}
      onClick={() => signOut()}
    />
  ) : (
    <Box2 fullWidth direction="vertical" gap="tiny">
      <Button
        fullWidth
        disabled={!check.password || isSigningOut}
        label="Test password"
        waiting={check.waiting}
        onClick={check.run}
      />
      <ClickableBox aria-label="Just sign out" role="button" style={link} onClick={() => signOut()}>
        {isSigningOut ? (
          <ProgressIndicator type="Small" />
        ) : (
          <>
            <Icon type="iconfont-leave" />
            <Text type="BodySecondaryLink">Just sign out</Text>
          </>
        )}
      </ClickableBox>
    </Box2>
  )
  return (
    <PasswordCheck
      check={check}
      error={error}
      footer={footer}
      isLocked={isSigningOut}
      why="You will need it to sign back in."
      onEnter={check.isCorrect ? () => signOut() : check.run}
    />
  )
}

const link = [globalStyles.flexBoxRow, globalStyles.flexBoxCenter, {gap: globalMargins.tiny, height: 44}]
