import type {Contact, Permission, SharedItem} from './types'

type Operation = 'openSMS' | 'readContacts'
type PermissionName = 'camera' | 'contacts' | 'notifications' | 'photoLibrary'

/**
 * Plays the parts of a phone that a browser lacks. Tests set its answers, also before the page has loaded,
 * and read what it has been asked for.
 */
interface SimulatedPhone {
  readonly asked: Array<{details?: object; operation: Operation}>
  contacts: ReadonlyArray<Contact>
  /** What operations fail with. */
  failures: Partial<Record<Operation, string>>
  /** What the app is opened with, when another app does that. */
  initialLink: string
  /** The data of the notification that the app is opened with. */
  initialNotification: object | null
  /** What the app is opened for, when another app shares something. */
  initialShare: SharedItem
  /** The number on the app's icon. */
  launcherBadge: number
  /** Brings a notification's data; with `userInteraction` it is tapped. */
  notify: (data: object) => void
  /** One that was never asked for is granted as soon as it is. */
  permissions: Partial<Record<PermissionName, Permission>>
  /** Opens a link with the client, as another app does. */
  openLink: (url: string) => void
  /** Shares something with the client, as another app does. */
  share: (item: SharedItem) => void
  /** Holds a code in front of the camera. */
  showBarcode: (text: string) => void
}

declare global {
  var simulatedPhone: Partial<SimulatedPhone> | undefined
}

const contact = (id: string, name: string, number: string): Contact => ({
  emails: [
    {address: `${name.toLowerCase().replace(' ', '.')}@example.com`, id: `${id}-email`, label: 'home'},
  ],
  id,
  name,
  phones: [{id: `${id}-phone`, label: 'mobile', number}],
})

export const phone: SimulatedPhone = {
  asked: [],
  contacts: [
    contact('1', 'Bob Baker', '+1 212 555 0142'),
    contact('2', 'Carol Cho', '(415) 555-0176'),
    contact('3', 'Erin Engel', '+49 30 23125 010'),
  ],
  failures: {},
  initialLink: '',
  initialNotification: null,
  initialShare: {},
  launcherBadge: 0,
  notify: () => {},
  openLink: () => {},
  permissions: {},
  share: () => {},
  showBarcode: () => {},
  ...globalThis.simulatedPhone,
}
globalThis.simulatedPhone = phone

export const readPermission = async (name: PermissionName) => phone.permissions[name] ?? 'undetermined'

export const requestPermission = async (name: PermissionName) => {
  phone.permissions[name] ??= 'granted'
  return phone.permissions[name]
}

/** Fails when a test wants it to. */
export const ask = async (operation: Operation, details?: object) => {
  phone.asked.push({details, operation})
  const failure = phone.failures[operation]
  if (failure !== undefined) throw new Error(failure)
}
