import {Box2, Checkbox, Divider, ErrorLine, LoadFailed, ProgressIndicator, Text} from '@/common-adapters'
import {
  createLoadHasRandomPw,
  createLoadLockdownMode,
  createLoadRememberPassword,
  createOnChangeLockdownMode,
  createOnChangeRememberPassword,
} from '@/constants/actions/settings'
import {webHost} from '@/constants/web-links'
import {useSelector} from '@/util/container'
import {useFreshLoadAction} from '@/util/use-fresh-load-action'
import {useSetting} from '@/util/use-setting'
import {ReadMore, SettingsPage, SettingsSection} from '../layout'
import {ProxySettings} from '../proxy'
import {Developer} from './developer'

export const Advanced = () => {
  const {error, hasLoaded, reload} = useFreshLoadAction([createLoadHasRandomPw(), createLoadLockdownMode()])
  const hasRandomPW = useSelector(({settings}) => !!settings.password.randomPW)
  return (
    <SettingsPage>
      <SettingsSection>
        {error && <LoadFailed flush error={error} what="the lockdown mode" onRetry={reload} />}
        {(hasLoaded || !error) && <LockdownCheckbox hasRandomPW={hasRandomPW} />}
        {!hasRandomPW && <StayLoggedIn />}
      </SettingsSection>
      <Divider />
      <ProxySettings />
      <Developer />
    </SettingsPage>
  )
}

/** Without a password, the website is no way in anyway. */
const LockdownCheckbox = ({hasRandomPW}: {hasRandomPW: boolean}) => {
  const stored = useSelector(({settings}) => settings.lockdownModeEnabled)
  const {error, saving, set, value} = useSetting(!!stored, enabled => createOnChangeLockdownMode({enabled}))
  return (
    <>
      <Checkbox
        checked={hasRandomPW || value}
        disabled={hasRandomPW || saving || stored === undefined}
        labelComponent={
          <Box2 direction="vertical" gap="xtiny">
            <Box2 direction="horizontal" gap="tiny">
              <Text type="BodySemibold">
                Enable account lockdown mode{hasRandomPW && ' (you need to set a password first)'}
              </Text>
              {saving && <ProgressIndicator type="Small" />}
            </Box2>
            <Text type="BodySmall">Prevent making account changes from the website.</Text>
            <Text type="BodySmall">
              With this setting on you will not be able to reset your account, even from the app. Protect your
              account by installing Zarnith on several devices, or by keeping a paper key in a safe place.{' '}
              <ReadMore url={`https://${webHost}/docs/lockdown`} />
            </Text>
          </Box2>
        }
        onCheck={set}
      />
      <ErrorLine error={error} />
    </>
  )
}

/** It is kept on this phone, so it is there also without a connection. */
const StayLoggedIn = () => {
  const load = useFreshLoadAction(createLoadRememberPassword())
  const stored = useSelector(({settings}) => settings.password.rememberPassword)
  const {error, set, value} = useSetting(stored, remember => createOnChangeRememberPassword({remember}))
  return (
    <>
      {load.error && (
        <LoadFailed flush error={load.error} what="whether you stay logged in" onRetry={load.reload} />
      )}
      {(load.hasLoaded || !load.error) && (
        <Checkbox
          checked={value}
          disabled={!load.hasLoaded}
          label="Always stay logged in"
          labelSubtitle="You won't be asked for your password when restarting the app or your device."
          onCheck={set}
        />
      )}
      <ErrorLine error={error} />
    </>
  )
}
