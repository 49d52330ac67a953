import {Fragment} from 'react'
import {SectionDivider} from '@/common-adapters'
import type {RoutePathItem} from '@/constants/actions/route-tree'
import {useColors} from '@/styles'
import {useSelector} from '@/util/container'
import {useNavigate} from '@/util/use-navigate'
import {SettingsPage} from '../layout'
import {IconContainer} from '../whats-new/icon'
import {zarnithFM} from '../whats-new/versions'
import {PerfRow} from './perf-row'
import {SettingsItem, type SettingsItemProps} from './settings-item'

interface Section {
  rows: ReadonlyArray<Omit<SettingsItemProps, 'onClick'> & {route: RoutePathItem}>
  title?: string
}

const useSections = (): ReadonlyArray<Section> => {
  const colors = useColors()
  const badges = useSelector(({notifications}) => notifications.navBadges)
  const mayNotify = useSelector(({push}) => push.hasPermissions)
  const importsContacts = useSelector(({settings}) => settings.contacts.importEnabled)
  return [
    {
      rows: [
        {icon: 'iconfont-nav-2-crypto', route: 'settingsTabs:cryptoTab', text: 'Crypto'},
        {
          badgeNumber: badges.get('tabs.gitTab'),
          icon: 'iconfont-nav-2-git',
          route: 'settingsTabs.gitTab',
          text: 'Git',
        },
        {
          badgeNumber: badges.get('tabs.devicesTab'),
          icon: 'iconfont-nav-2-devices',
          route: 'settingsTabs.devicesTab',
          text: 'Devices',
        },
        {
          badgeNumber: badges.get('tabs.walletsTab'),
          icon: 'iconfont-nav-2-wallets',
          route: 'settingsTabs.walletsTab',
          text: 'Wallet',
        },
        {
          iconComponent: <IconContainer />,
          route: 'settingsTabs.whatsNewTab',
          subText: "What's new?",
          text: zarnithFM,
        },
      ],
    },
    {
      rows: [
        {badgeNumber: badges.get('tabs.settingsTab'), route: 'settingsTabs.accountTab', text: 'Your account'},
        {route: 'settingsTabs.chatTab', text: 'Chat'},
        {
          route: 'settingsTabs.contactsTab',
          text: importsContacts ? 'Phone contacts' : 'Import phone contacts',
        },
        {route: 'settingsTabs.fsTab', text: 'Files'},
        {badgeNumber: mayNotify ? 0 : 1, route: 'settingsTabs.notificationsTab', text: 'Notifications'},
        {route: 'settingsTabs.displayTab', text: 'Display'},
        {route: 'settingsTabs.screenprotector', text: 'Screen protector'},
      ],
      title: 'Settings',
    },
    {
      rows: [
        {route: 'settingsTabs.aboutTab', text: 'About'},
        {route: 'settingsTabs.feedbackTab', text: 'Feedback'},
        {route: 'settingsTabs.advancedTab', text: 'Advanced'},
        {route: 'settingsTabs.logOutTab', text: 'Sign out', textColor: colors.redDarkOrRed},
      ],
      title: 'More',
    },
  ]
}

/** The way into every setting, and into the features that have no tab. */
export const SettingsNav = () => {
  const {open} = useNavigate()
  const sections = useSections()
  const showsStats = useSelector(({config}) => !!config.runtimeStats)
  return (
    <SettingsPage>
      {showsStats && <PerfRow />}
      {sections.map(({rows, title = ''}) => (
        <Fragment key={title}>
          {!!title && <SectionDivider label={title} />}
          {rows.map(({route, ...row}) => (
            <SettingsItem key={row.text} {...row} onClick={() => open(route)} />
          ))}
        </Fragment>
      ))}
    </SettingsPage>
  )
}
