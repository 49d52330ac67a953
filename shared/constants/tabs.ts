type TabName =
  | 'chat'
  | 'crypto'
  | 'devices'
  | 'folder'
  | 'fs'
  | 'git'
  | 'login'
  | 'people'
  | 'search'
  | 'settings'
  | 'teams'
  | 'wallets'

export type Tab = `tabs.${TabName}Tab`

/** The tab bar, from left to right. */
export const phoneTabs = [
  'tabs.peopleTab',
  'tabs.chatTab',
  'tabs.fsTab',
  'tabs.teamsTab',
  'tabs.settingsTab',
] as const satisfies ReadonlyArray<Tab>

export type PhoneTab = (typeof phoneTabs)[number]

/** The areas that a phone shows under its "More" tab. */
export const settingsTabChildrenPhone = [
  'tabs.gitTab',
  'tabs.devicesTab',
  'tabs.walletsTab',
  'tabs.settingsTab',
] as const satisfies ReadonlyArray<Tab>

/** The screen that each tab of the bar starts with. */
export const tabRoots = {
  'tabs.chatTab': 'chatRoot',
  'tabs.fsTab': 'fsRoot',
  'tabs.peopleTab': 'peopleRoot',
  'tabs.settingsTab': 'settingsRoot',
  'tabs.teamsTab': 'teamsRoot',
} as const satisfies Record<PhoneTab, string>
