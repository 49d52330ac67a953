import {Divider, LoadFailed} from '@/common-adapters'
import {createNotificationsRefresh} from '@/constants/actions/settings'
import {securityGroup, soundGroup} from '@/constants/settings/notifications'
import {useSelector} from '@/util/container'
import {useFreshLoadAction} from '@/util/use-fresh-load-action'
import {SettingsPage, SettingsSection} from '../layout'
import {Group} from '../notifications/group'
import {ContactRestrictions} from './contact-restrictions'
import {LinkPreviews} from './link-previews'

export const Chat = () => {
  const {error, loading, reload} = useFreshLoadAction(createNotificationsRefresh())
  const isOutOfDate = loading || !!error
  const hasSounds = useSelector(
    ({settings}) => !!settings.notifications.groups.get(soundGroup)?.settings?.length
  )
  return (
    <SettingsPage>
      <SettingsSection title="Security">
        {error && <LoadFailed flush error={error} what="your notification settings" onRetry={reload} />}
        <Group disabled={isOutOfDate} groupName={securityGroup} />
        <ContactRestrictions />
      </SettingsSection>
      <Divider />
      <LinkPreviews />
      {hasSounds && (
        <>
          <Divider />
          <SettingsSection title="Sounds">
            <Group disabled={isOutOfDate} groupName={soundGroup} />
          </SettingsSection>
        </>
      )}
    </SettingsPage>
  )
}
