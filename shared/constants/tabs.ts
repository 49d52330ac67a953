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
