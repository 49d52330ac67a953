import type {Operation} from '@/constants/crypto/operations'
import type {CryptoModals, CryptoScreens} from '@/constants/routes/crypto'
import type {RouteTable} from '@/constants/routes/route-table'
import {TeamBuilding} from '@/team-building'
import {capitalize} from '@/util/words'
import {DecryptInput, EncryptInput, SignInput, VerifyInput} from './input'
import {DecryptOutput, EncryptOutput, SignOutput, VerifyOutput} from './output'

const titled = (operation: Operation) => ({headerShown: true, title: capitalize(operation)})

export const newRoutes: RouteTable<CryptoScreens> = {
  decryptTab: {getOptions: titled('decrypt'), getScreen: () => DecryptInput},
  encryptTab: {getOptions: titled('encrypt'), getScreen: () => EncryptInput},
  signTab: {getOptions: titled('sign'), getScreen: () => SignInput},
  verifyTab: {getOptions: titled('verify'), getScreen: () => VerifyInput},
}

export const newModalRoutes: RouteTable<CryptoModals> = {
  cryptoTeamBuilder: {getScreen: () => TeamBuilding},
  decryptOutput: {getOptions: titled('decrypt'), getScreen: () => DecryptOutput},
  encryptOutput: {getOptions: titled('encrypt'), getScreen: () => EncryptOutput},
  signOutput: {getOptions: titled('sign'), getScreen: () => SignOutput},
  verifyOutput: {getOptions: titled('verify'), getScreen: () => VerifyOutput},
}
