import {Button, Icon, Image, Text} from '@/common-adapters'
import {createNavigateToInbox} from '@/constants/actions/chat/inbox'
import {createDismissAnnouncement} from '@/constants/actions/people'
import {createSwitchTab} from '@/constants/actions/route-tree'
import type {AnnouncementItem} from '@/constants/people/state'
import {AppLinkType} from '@/constants/protocol/zarnith1/enums'
import {useDispatch} from '@/util/container'
import {dispatchAll} from '@/util/listener'
import {openWebURL} from '@/util/open-url'
import {useCall} from '@/util/use-call'
import {PeopleItem} from './item'
import {inSettings} from './places'

const appLinks = {
  chat: [createNavigateToInbox()],
  devices: inSettings('settingsTabs.devicesTab'),
  files: inSettings('settingsTabs.fsTab'),
  git: inSettings('settingsTabs.gitTab'),
  none: [],
  people: [],
  settings: inSettings(),
  teams: [createSwitchTab({tab: 'tabs.teamsTab'})],
  wallet: inSettings('settingsTabs.walletsTab'),
}

export const Announcement = ({announcement}: {announcement: AnnouncementItem}) => {
  const {appLink, badged, confirmLabel, dismissable, iconUrl, id, text, url} = announcement
  const dispatch = useDispatch()
  const dismissal = useCall(() => createDismissAnnouncement({id}))
  const confirm = () => {
    if (url) openWebURL(url)
    dispatchAll(dispatch, appLinks[AppLinkType[appLink ?? AppLinkType.none] ?? 'none'])
    dismissal.submit()
  }
  return (
    <PeopleItem
      badged={badged}
      buttons={
        (!!confirmLabel || dismissable) && (
          <>
            {!!confirmLabel && <Button small label={confirmLabel} onClick={confirm} />}
            {dismissable && (
              <Button
                small
                label="Later"
                mode="Secondary"
                waiting={dismissal.waiting}
                onClick={() => dismissal.submit()}
              />
            )}
          </>
        )
      }
      error={dismissal.error}
      icon={
        iconUrl ? (
          <Image src={iconUrl} style={picture} />
        ) : (
          <Icon style={picture} type="icon-zarnith-logo-80" />
        )
      }
    >
      <Text type="Body">{text}</Text>
    </PeopleItem>
  )
}

const picture = {height: 32, width: 32}
