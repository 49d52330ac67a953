import {createSetUserSwitching} from '@/constants/actions/config'
import {createLogin} from '@/constants/actions/login'
import {prepareAccountRows} from '@/constants/config'
import {HiddenString} from '@/util/hidden-string'
import {listenAction} from '@/util/listener'

/** Holding the People tab signs in as the next account that needs no password. */
export const initAccountSwitch = () => {
  listenAction('route-tree:tabLongPress', ({config}, {payload}) => {
    const others = prepareAccountRows(config.configuredAccounts, config.username)
    const next = others.find(({hasStoredSecret}) => hasStoredSecret)
    if (payload.tab !== 'tabs.peopleTab' || !next) return
    return [
      createSetUserSwitching({userSwitching: true}),
      createLogin({password: new HiddenString(''), username: next.username}),
    ]
  })
}
