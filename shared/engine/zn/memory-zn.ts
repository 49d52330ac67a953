/*
 * Answers the native module's operations from plain fields, and records there what it is told. A
 * test sets a field before the program asks, or reads one afterwards; events go out through React
 * Native's emitter. Starting and resetting the engine and sending logs are real, and go to the
 * service. PhoneZn extends this class and overrides what a phone can do, so whatever it leaves
 * alone behaves on the phone as it does here.
 */
import {DeviceEventEmitter} from 'react-native'
import {configLogSendRpcPromise} from '@/constants/protocol/zarnith1'
import {serviceSocket} from '../service-socket'
import type {CompleteDownload, NativeConstants, ZnModule} from './types'

/**
 * These also hold on a phone for each constant that PhoneZn doesn't pass, such as serverConfig and
 * darkModeSupported.
 */
const defaults: NativeConstants = {
  androidIsDeviceSecure: true,
  androidIsTestDevice: false,
  appVersionCode: '1',
  appVersionName: '1.0.0',
  darkModeSupported: '1',
  fsCacheDir: '/zarnith/cache',
  fsDownloadDir: '/zarnith/downloads',
  guiConfig: '{}',
  serverConfig: '{}',
  uses24HourClock: false,
  version: '1.0.0',
}

/**
 * The native module's operations where no phone is behind them. What the phone would answer, and what it
 * was told, is held here for tests to set and read.
 */
export class MemoryZn implements ZnModule {
  readonly constants: NativeConstants
  serviceURL: string

  appColorScheme = ''
  badgeNumber = 0
  readonly completeDownloads: Array<CompleteDownload> = []
  countryCode = 'US'
  /**
   * Makes the next androidSetSecureFlagSetting answer false and leave the flag as it was. It
   * counts for one call.
   */
  failsNextSecureFlag = false
  initialNotification: object | null = null
  initialShareFileUrl = ''
  initialShareText = ''
  pushAllowed = true
  registrationToken = 'push-token'
  secureFlag = false
  settingsOpened = 0
  readonly shared: Array<{mimeType: string; path?: string; text?: string}> = []
  readonly unlinked: Array<string> = []

  constructor(constants: Partial<NativeConstants> = {}, serviceURL = '') {
    // A constant that is given as undefined still replaces its default, as the spread copies it.
    this.constants = {...defaults, ...constants}
    this.serviceURL = serviceURL
  }

  /** Fires one of the module's events, as "onShareData" or "initialIntentFromNotification". */
  fire(event: string, data: object) {
    // Reaches whoever listens on the emitter, whether or not addListener was called for the event.
    DeviceEventEmitter.emit(event, data)
  }

  getConstants() {
    return this.constants
  }
  /**
   * Nothing needs counting here. PhoneZn overrides it to learn when somebody waits for taps on
   * notifications.
   */
  addListener(_event: string) {}
  removeListeners() {}

  engineStart() {
    // The address is read at each start, so a change to serviceURL counts from the next start or
    // reset.
    serviceSocket.open(this.serviceURL)
  }
  engineReset() {
    serviceSocket.reset(this.serviceURL)
  }
  async getDefaultCountryCode() {
    return this.countryCode
  }
  async logSend(statusJSON: string, feedback: string, sendLogs: boolean, sendMaxBytes: boolean) {
    // Nothing is held for a test to read: the feedback goes on as a call to the service.
    return configLogSendRpcPromise({feedback, sendLogs, sendMaxBytes, statusJSON})
  }

  async iosGetHasShownPushPrompt() {
    return false
  }

  async androidAddCompleteDownload(download: CompleteDownload) {
    this.completeDownloads.push(download)
  }
  androidAppColorSchemeChanged(preference: string) {
    this.appColorScheme = preference
  }
  async androidCheckPushPermissions() {
    return this.pushAllowed
  }
  async androidGetInitialBundleFromNotification() {
    return this.initialNotification
  }
  async androidGetInitialShareFileUrl() {
    return this.initialShareFileUrl
  }
  async androidGetInitialShareText() {
    return this.initialShareText
  }
  async androidGetRegistrationToken() {
    return this.registrationToken
  }
  async androidGetSecureFlagSetting() {
    return this.secureFlag
  }
  androidOpenSettings() {
    this.settingsOpened++
  }
  async androidRequestPushPermissions() {
    return this.pushAllowed
  }
  androidSetApplicationIconBadgeNumber(count: number) {
    this.badgeNumber = count
  }
  async androidSetSecureFlagSetting(secure: boolean) {
    const works = !this.failsNextSecureFlag
    // Cleared before the answer, so a second try succeeds: with the flag raised, two calls with
    // true answer false and then true.
    this.failsNextSecureFlag = false
    if (works) this.secureFlag = secure
    return works
  }
  async androidShare(path: string, mimeType: string) {
    // Files and texts share one list, in the order they were shared; an entry has either a path or
    // a text.
    this.shared.push({mimeType, path})
    return true
  }
  async androidShareText(text: string, mimeType: string) {
    this.shared.push({mimeType, text})
    return true
  }
  async androidUnlink(path: string) {
    this.unlinked.push(path)
  }
}
