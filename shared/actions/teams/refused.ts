import {createGlobalError} from '@/constants/actions/config'
import {createNavigateAppend} from '@/constants/actions/route-tree'
import {stringifyPeople} from '@/constants/teams/names'
import type {ListenerApi} from '@/util/listener'

/** Names those who could not be added: some people let only those add them whom they know. */
export const tellRefused = (
  {place}: ListenerApi,
  usernames: ReadonlyArray<string>,
  source: 'teamAddAllFailed' | 'teamAddSomeFailed' = 'teamAddSomeFailed'
) => {
  if (place.isOnView())
    return createNavigateAppend({path: [{props: {source, usernames}, selected: 'contactRestricted'}]})
  const text = `${stringifyPeople(usernames)} could not be added to the team: their contact restrictions prevent it.`
  return createGlobalError({globalError: new Error(text)})
}
