import {deleteFile, downloadFile} from '@/platform/files'
import {phone} from '@/platform/simulated-phone'
import {colorSchemeOf} from './color-scheme'
import {MemoryZn} from './memory-zn'
import type {CompleteDownload} from './types'

/** The development service writes the constants into the page, so they hold from the first frame. */
const readConstants = () => {
  const text = document.getElementById('zarnith-constants')?.textContent
  try {
    return text ? JSON.parse(text) : {}
  } catch (error) {
    console.warn("The page's start-up constants can't be read:", error)
    return {}
  }
}

class BrowserZn extends MemoryZn {
  override initialNotification = phone.initialNotification
  override initialShareFileUrl = phone.initialShare.localPath ?? ''
  override initialShareText = phone.initialShare.text ?? ''

  constructor(...settings: ConstructorParameters<typeof MemoryZn>) {
    super(...settings)
    phone.notify = data => this.fire('initialIntentFromNotification', data)
    phone.share = item => this.fire('onShareData', item)
  }

  override async androidCheckPushPermissions() {
    return phone.permissions.notifications !== 'denied'
  }
  override androidRequestPushPermissions() {
    return this.androidCheckPushPermissions()
  }
  override androidSetApplicationIconBadgeNumber(count: number) {
    phone.launcherBadge = count
  }
  override async androidAddCompleteDownload(download: CompleteDownload) {
    await downloadFile(download.path)
    return super.androidAddCompleteDownload(download)
  }
  override androidAppColorSchemeChanged(preference: string) {
    document.documentElement.style.colorScheme = colorSchemeOf(preference)
    super.androidAppColorSchemeChanged(preference)
  }
  override async androidShare(path: string, mimeType: string) {
    await downloadFile(path)
    return super.androidShare(path, mimeType)
  }
  override async androidGetSecureFlagSetting() {
    return localStorage.getItem('secureFlag') === 'true'
  }
  override async androidSetSecureFlagSetting(secure: boolean) {
    const works = await super.androidSetSecureFlagSetting(secure)
    if (works) localStorage.setItem('secureFlag', String(secure))
    return works
  }
  override async androidShareText(text: string, mimeType: string) {
    await navigator.share?.({text})
    return super.androidShareText(text, mimeType)
  }
  override async androidUnlink(path: string) {
    await deleteFile(path)
    return super.androidUnlink(path)
  }
}

const {host, protocol} = window.location
globalThis.Zn ??= new BrowserZn(readConstants(), `${protocol === 'https:' ? 'wss' : 'ws'}://${host}/rpc`)
