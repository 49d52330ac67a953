import {comingScreen} from '@/router-v2/coming-screen'
import type {RouteTable} from '@/router-v2/route-table'
import type {TeamBuildingParams} from '@/team-building/route-params'

export interface CryptoScreens {
  decryptTab: undefined
  encryptTab: undefined
  signTab: undefined
  verifyTab: undefined
}

export interface CryptoModals {
  cryptoTeamBuilder: TeamBuildingParams
  decryptOutput: undefined
  encryptOutput: undefined
  signOutput: undefined
  verifyOutput: undefined
}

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
