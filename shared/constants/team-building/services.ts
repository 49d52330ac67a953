/** The services on which an account can be proved, by the name that people know. */
const prettyNames = {
  facebook: 'Facebook',
  github: 'GitHub',
  hackernews: 'Hacker News',
  reddit: 'Reddit',
  twitter: 'Twitter',
  zarnith: 'Zarnith',
}

type ContactServiceId = 'email' | 'phone'

/** Where a person is searched, or where a record came from. */
export type ServiceId = ContactServiceId | keyof typeof prettyNames

/** A person's name on each service where they are known. */
export type ServiceMap = Partial<Record<string, string>>

/** What a search may offer, in the order of its tabs. */
export const allServices: ReadonlyArray<ServiceId> = [
  'zarnith',
  'phone',
  'email',
  'twitter',
  'github',
  'reddit',
  'hackernews',
]

export const isContactServiceId = (id: string): id is ContactServiceId => id === 'email' || id === 'phone'

export const isProofService = (id: string): id is keyof typeof prettyNames => Object.hasOwn(prettyNames, id)

export const serviceIdToPrettyName = (id: string) => (isProofService(id) ? prettyNames[id] : undefined)

/** Where else a person is known. */
export const serviceMapToArray = (serviceMap: ServiceMap) =>
  allServices.filter(id => id !== 'zarnith' && id in serviceMap)
