import {ClientType} from '@/constants/protocol/zarnith1'

/** The service decides by itself whether this phone is known to the account, or has to join it. */
export const loginParams = (username: string) =>
  ({
    clientType: ClientType.guiMain,
    deviceName: '',
    deviceType: 'mobile',
    doUserSwitch: true,
    paperKey: '',
    username,
  }) as const

const ignore = () => {}

/** What the service tells during a login or an exchange of secrets, and nobody needs to be shown. */
export const ignoredNotices = {
  'zarnith.1.loginUi.displayPrimaryPaperKey': ignore,
  'zarnith.1.provisionUi.DisplaySecretExchanged': ignore,
  'zarnith.1.provisionUi.ProvisioneeSuccess': ignore,
  'zarnith.1.provisionUi.ProvisionerSuccess': ignore,
}
