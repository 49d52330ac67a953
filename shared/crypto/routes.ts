import type {CryptoModals, CryptoScreens} from '@/constants/routes/crypto'
import type {RouteTable} from '@/constants/routes/route-table'
import {comingScreen} from '@/router-v2/coming-screen'

export const newRoutes: RouteTable<CryptoScreens> = {
  decryptTab: comingScreen,
  encryptTab: comingScreen,
  signTab: comingScreen,
  verifyTab: comingScreen,
}

export const newModalRoutes: RouteTable<CryptoModals> = {
  cryptoTeamBuilder: comingScreen,
  decryptOutput: comingScreen,
  encryptOutput: comingScreen,
  signOutput: comingScreen,
  verifyOutput: comingScreen,
}
