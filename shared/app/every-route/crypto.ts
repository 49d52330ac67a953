import type {CryptoModals, CryptoScreens} from '@/constants/routes/crypto'
import type {Samples} from './samples'

export const crypto: Samples<CryptoModals & CryptoScreens> = () => ({
  cryptoTeamBuilder: {namespace: 'crypto', title: 'Recipients'},
})
