import {useState} from 'react'
import {
  Banner,
  Box2,
  Button,
  Checkbox,
  ErrorBanner,
  Modal,
  PasswordInput,
  Text,
  useLock,
} from '@/common-adapters'
import {createSetDefaultUsername} from '@/constants/actions/config'
import {createLogin, createLoginError} from '@/constants/actions/login'
import {createStartProvision} from '@/constants/actions/provision'
import {createResetResetPasswordState, createStartRecoverPassword} from '@/constants/actions/recover-password'
import type {ConfiguredAccount} from '@/constants/config'
import {waitingKey} from '@/constants/login'
import {isAndroidNewerThanM} from '@/constants/platform'
import {StatusCode} from '@/constants/protocol/zarnith1/status-code'
import {androidIsDeviceSecure} from '@/engine/native-module'
import {globalMargins, globalStyles, styleSheetCreate} from '@/styles'
import {useAnyWaiting, useDepChangeEffect, useDispatch, useSelector} from '@/util/container'
import {HiddenString, noText} from '@/util/hidden-string'
import {useNavigate} from '@/util/use-navigate'
import {compareCodeUnits} from '@/util/words'
import {CreateAccountButton} from './create-account-button'
import {EmailSentBanner} from './email-sent-banner'
import {FarewellBanner} from './intro'
import {UserCard} from './user-card'
import {UserDropdown} from './user-dropdown'

const wrongPassword = new Set<number | undefined>([StatusCode.scbadloginpassword, StatusCode.scinputerror])

const byName = (a: ConfiguredAccount, b: ConfiguredAccount) => compareCodeUnits(a.username, b.username)

/** Signs in one of the accounts that have been used on this phone. */
export const Relogin = () => {
  const styles = useStyles()
  const dispatch = useDispatch()
  const {open} = useNavigate()
  const accounts = [...useSelector(({config}) => config.configuredAccounts)].sort(byName)
  const username = useSelector(({config}) => config.defaultUsername)
  const error = useSelector(({login}) => login.error?.desc ?? '')
  const isWrong = useSelector(({login}) => wrongPassword.has(login.error?.code))
  const waiting = useAnyWaiting(waitingKey)
  const isShut = useLock(waiting)
  const [password, setPassword] = useState('')
  const [showTyping, setShowTyping] = useState(false)
  const withoutSecret = useSelector(({login}) => login.withoutSecret)
  const needsPassword =
    username === withoutSecret || !accounts.find(account => account.username === username)?.hasStoredSecret
  const isReady = username !== '' && (!needsPassword || password !== '')
  // After any other failure the same password is worth another try.
  useDepChangeEffect(() => isWrong && setPassword(''), [isWrong])

  const logIn = () => {
    if (isReady && !waiting) dispatch(createLogin({password: new HiddenString(password), username}))
  }
  const pick = ({hasStoredSecret, username}: ConfiguredAccount) => {
    setPassword('')
    dispatch(createLoginError())
    dispatch(createResetResetPasswordState())
    dispatch(createSetDefaultUsername({username}))
    if (hasStoredSecret) dispatch(createLogin({password: noText, username}))
  }
  const type = (text: string) => {
    setPassword(text)
    if (error) dispatch(createLoginError())
  }
  const banners = (
    <>
      {!androidIsDeviceSecure && !isAndroidNewerThanM && (
        <Banner color="yellow">
          Since you don't have a lock screen, you'll have to type your password everytime.
        </Banner>
      )}
      <FarewellBanner />
      <EmailSentBanner />
      <ErrorBanner error={error} />
    </>
  )
  return (
    <Modal banners={banners} scrollViewContainerStyle={styles.page}>
      <UserCard title="Log in" username={username}>
        <UserDropdown
          accounts={accounts}
          disabled={waiting}
          selected={username}
          onOther={() => dispatch(createStartProvision())}
          onPick={pick}
        />
        {needsPassword && (
          <>
            <PasswordInput
              autoFocus
              error={isWrong}
              placeholder="Password"
              showTyping={showTyping}
              value={password}
              onChangeText={type}
              onEnterKeyDown={logIn}
            />
            <Checkbox checked={showTyping} label="Show typing" onCheck={setShowTyping} />
          </>
        )}
        <Box2 direction="horizontal">
          <Button fullWidth disabled={!isReady} label="Log in" waiting={waiting} onClick={logIn} />
        </Box2>
        {username !== '' && (
          <Text
            center
            standsAlone
            type="BodySmallSecondaryLink"
            onClick={() => dispatch(createStartRecoverPassword({username}))}
          >
            Forgot password?
          </Text>
        )}
        <Text
          center
          standsAlone
          style={lowerLink}
          type="BodySmallSecondaryLink"
          onClick={() => open('feedback')}
        >
          Problems logging in?
        </Text>
      </UserCard>
      <Box2 direction="vertical" style={globalStyles.flexGrow} />
      <Box2 direction="horizontal">
        <CreateAccountButton disabled={isShut} mode="Secondary" />
      </Box2>
    </Modal>
  )
}

/** Takes presses further down, and leaves the link above it a finger's height. */
const lowerLink = {marginBottom: -14, marginTop: -7, paddingBottom: 14, paddingTop: 7}

const useStyles = styleSheetCreate(() => ({
  page: {gap: globalMargins.small, padding: globalMargins.small, paddingVertical: globalMargins.medium},
}))
