/*
 * Turns an address into actions by trying the phone page first, then a user's name, then a team.
 * The answer is undefined or false where there is nothing to open.
 */
import {createNavigateAppend, createSwitchTab} from '@/constants/actions/route-tree'
import {urlToTeamDeepLink, urlToUsername} from '@/constants/web-links'
import type {RootState} from '@/reducers'
import {handleShowUserProfileLink, handleTeamPageLink} from './places'

const parse = (link: string) => {
  // `new URL` throws on text such as 'no address', which here simply means no link.
  try {
    return new URL(link)
  } catch {
    return undefined
  }
}

/** Opens what a page of the service's web host shows. Other addresses are none of our business. */
export const followWebLink = ({settings}: RootState, link: string) => {
  const url = parse(link)
  if (!url) return undefined
  const username = urlToUsername(url)
  // This branch returns in either case, so 'phone-app' is not taken for a user. Phones not yet
  // loaded give false, just as a number already given does.
  if (username === 'phone-app')
    return (
      settings.phoneNumbers.phones?.size === 0 && [
        createSwitchTab({tab: 'tabs.settingsTab'}),
        createNavigateAppend({path: ['settingsAddPhone']}),
      ]
    )
  if (username && username !== 'app') return handleShowUserProfileLink(username)
  const team = urlToTeamDeepLink(url)
  return team && handleTeamPageLink(team.teamName, team.action)
}
