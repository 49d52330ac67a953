import {prepareAccountRows} from '@/constants/config'
import {listenAction} from '@/util/listener'
import {switchAccount} from '@/util/switch-account'

/** Holding the People tab signs in as the next account that needs no password. */
export const initAccountSwitch = () => {
  listenAction('route-tree:tabLongPress', ({config}, {payload}) => {
    const others = prepareAccountRows(config.configuredAccounts, config.username)
    const next = others.find(({hasStoredSecret}) => hasStoredSecret)
    return payload.tab === 'tabs.peopleTab' && next && switchAccount(next)
  })
}
