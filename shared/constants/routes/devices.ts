/*
 * Declares the device screens and modals; the provisioning routes count as modals here, while
 * login takes the same ones as screens.
 */
import type {ProvisionScreens} from './provision'

export interface DevicesScreens {
  devicePage: {deviceID: string}
  deviceRevoke: {deviceID: string}
  devicesRoot: undefined
}

export interface DevicesModals extends ProvisionScreens {
  deviceAdd: {highlight?: ReadonlyArray<'computer' | 'paper key' | 'phone'>}
  devicePaperKey: undefined
}
