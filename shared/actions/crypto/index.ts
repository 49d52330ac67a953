import {commonListenActions} from '../team-building'

export const initCrypto = () => {
  commonListenActions('crypto')
}
