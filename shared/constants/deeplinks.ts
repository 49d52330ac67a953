import {createSetZarnithLinkError} from './actions/deeplinks'
import {createNavigateAppend} from './actions/route-tree'

export interface DeeplinksState {
  /** Why the last link has led nowhere. */
  zarnithLinkError: string
}

export const linkPrefix = 'zarnith://'

export const linkIsZarnithLink = (link: string) => link.startsWith(linkPrefix)

/** Where the invitation by text message leads. */
export const isPhoneAppLink = (link: string) => link.endsWith('/phone-app')

/** The conversation that a link names by its id. */
export const conversationOfLink = (link: string) => /^zarnith:\/\/convid\/([\da-f]+)$/.exec(link)?.[1]

/** Tells the user why a link leads nowhere. */
export const showLinkError = (error: string) => [
  createSetZarnithLinkError({error}),
  createNavigateAppend({path: [{props: {errorSource: 'app'}, selected: 'zarnithLinkError'}]}),
]

export const validTeamnamePart = (part: string) =>
  part.length >= 2 && part.length <= 16 && /^(?:[a-z0-9]_?)+$/i.test(part)

export const validTeamname = (name: string) => name.split('.').every(validTeamnamePart)
