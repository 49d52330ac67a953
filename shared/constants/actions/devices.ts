/*
 * Declares the actions for listing devices, marking them with badges, revoking them and making a
 * paper key. Requests name a device by its id alone, while outcomes come back as actions of their
 * own.
 */
import type {Device} from '@/constants/devices'
import {action} from '@/util/action'
import type {HiddenString} from '@/util/hidden-string'

export const createLoad = action('devices:load')
export const createLoaded = action('devices:loaded').with<{devices: ReadonlyArray<Device>}>()

export const createBadgeAppForDevices = action('devices:badgeAppForDevices').with<{
  ids: ReadonlyArray<string>
}>()
export const createClearBadges = action('devices:clearBadges')

export const createShowDevicePage = action('devices:showDevicePage').with<{deviceID: string}>()
export const createShowRevokePage = action('devices:showRevokePage').with<{deviceID: string}>()
export const createRevoke = action('devices:revoke').with<{deviceID: string}>()
/**
 * Name and `wasCurrentDevice` come along so that a listener needn't look up a device that may have
 * left the list.
 */
export const createRevoked = action('devices:revoked').with<{
  deviceID: string
  deviceName: string
  wasCurrentDevice: boolean
}>()

/** Has a new paper key made. */
export const createShowPaperKeyPage = action('devices:showPaperKeyPage')
export const createPaperKeyCreated = action('devices:paperKeyCreated').with<{paperKey: HiddenString}>()
/**
 * The error is a plain string, unlike the key's `HiddenString`, so the key's words must not be put
 * into it.
 */
export const createPaperKeyFailed = action('devices:paperKeyFailed').with<{
  error: string
  /** Its words still count. */
  mayExist: boolean
}>()
export const createForgetPaperKey = action('devices:forgetPaperKey')
