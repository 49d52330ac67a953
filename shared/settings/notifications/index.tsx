import {Box2, Divider, Icon, LoadFailed, ProgressIndicator, Reloadable, Text} from '@/common-adapters'
import {createRequestPermissions} from '@/constants/actions/push'
import {createLoadSettings, createNotificationsRefresh} from '@/constants/actions/settings'
import {loadSettingsWaitingKey, refreshNotificationsWaitingKey} from '@/constants/settings/waiting-keys'
import {globalMargins, styleSheetCreate} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import {useFreshLoadAction} from '@/util/use-fresh-load-action'
import {useNavigate} from '@/util/use-navigate'
import {SettingsPage, SettingsSection} from '../layout'
import {Group} from './group'

export const ReloadableNotifications = () => {
  const styles = useStyles()
  const mayNotify = useSelector(({push}) => push.hasPermissions)
  const groups = useSelector(({settings}) => settings.notifications.groups)
  const emails = useSelector(({settings}) => settings.email.emails)
  const {error, loading, reload} = useFreshLoadAction([createLoadSettings(), createNotificationsRefresh()])
  const isOutOfDate = loading || !!error
  const isLoaded = !!emails && !!groups.get('email')?.settings
  return (
    <Reloadable
      errorFilter={() => !isLoaded}
      waitingKeys={[refreshNotificationsWaitingKey, loadSettingsWaitingKey]}
      onReload={reload}
    >
      <SettingsPage banners={!mayNotify && <TurnOnNotifications />}>
        {error && <LoadFailed error={error} what="your notification settings" onRetry={reload} />}
        {!error && !isLoaded && <ProgressIndicator style={styles.progress} type="Small" />}
        {isLoaded && <EmailSection disabled={isOutOfDate} hasEmail={emails.size > 0} />}
        {isLoaded && mayNotify && !!groups.get('app_push')?.settings && (
          <>
            <Divider />
            <SettingsSection title="Phone notifications">
              <Text type="BodySmall">Notifications sent directly to your phone.</Text>
              <Group disabled={isOutOfDate} groupName="app_push" unsub="phone" />
            </SettingsSection>
          </>
        )}
      </SettingsPage>
    </Reloadable>
  )
}

const EmailSection = ({disabled, hasEmail}: {disabled: boolean; hasEmail: boolean}) => {
  const {open} = useNavigate()
  return (
    <SettingsSection title="Email notifications">
      {hasEmail ? (
        <>
          <Text type="BodySmall">All email notifications will be sent to your primary email address.</Text>
          <Group disabled={disabled} groupName="email" unsub="email" />
        </>
      ) : (
        <Text type="BodySmall">
          Go to{' '}
          <Text type="BodySmallSemiboldPrimaryLink" onClick={() => open('settingsTabs.accountTab')}>
            Your account
          </Text>{' '}
          and add an email address.
        </Text>
      )}
    </SettingsSection>
  )
}

const TurnOnNotifications = () => {
  const styles = useStyles()
  const dispatch = useDispatch()
  return (
    <Box2 alignItems="center" direction="vertical" gap="tiny" style={styles.warning}>
      <Icon style={styles.picture} type="illustration-turn-on-notifications" />
      <Text center style={styles.white} type="BodySemibold">
        You turned off native notifications for Zarnith. It’s{' '}
        <Text style={styles.white} type="BodySemiboldItalic">
          very
        </Text>{' '}
        important you turn them back on.
      </Text>
      <Text
        underline
        style={styles.white}
        type="BodySemibold"
        onClick={() => dispatch(createRequestPermissions())}
      >
        Enable notifications
      </Text>
    </Box2>
  )
}

const useStyles = styleSheetCreate(colors => ({
  picture: {maxHeight: 110, resizeMode: 'contain'},
  progress: {alignSelf: 'center', margin: globalMargins.medium},
  warning: {backgroundColor: colors.red, padding: globalMargins.small},
  white: {color: colors.whiteOrWhite},
}))
