import type {CryptoModals, CryptoScreens} from '@/constants/routes/crypto'
import type {RouteTable} from '@/constants/routes/route-table'
import {comingScreen} from '@/router-v2/coming-screen'
import {TeamBuilding} from '@/team-building'

export const newRoutes: RouteTable<CryptoScreens> = {
  decryptTab: comingScreen,
  encryptTab: comingScreen,
  signTab: comingScreen,
  verifyTab: comingScreen,
}

export const newModalRoutes: RouteTable<CryptoModals> = {
  cryptoTeamBuilder: {getScreen: () => TeamBuilding},
  decryptOutput: comingScreen,
  encryptOutput: comingScreen,
  signOutput: comingScreen,
  verifyOutput: comingScreen,
}
