import {createFetchUserRecs, createSearch} from '@/constants/actions/team-building'
import type {ServiceId, TeamBuildingNamespace} from '@/constants/team-building'
import {useDispatch, useSelector} from '@/util/container'
import {useDebounce} from '@/util/debounce'
import {useEvent} from '@/util/hooks'

export type Search = (query: string, service: ServiceId, limit?: number) => void

/** What the screen asks the service for. */
export const useSearch = (namespace: TeamBuildingNamespace) => {
  const dispatch = useDispatch()
  const lastQuery = useSelector(state => state[namespace].teamBuilding.searchQuery)
  const lastService = useSelector(state => state[namespace].teamBuilding.selectedService)
  const lastLimit = useSelector(state => state[namespace].teamBuilding.searchLimit)
  const includeContacts = namespace === 'chat2'

  const searchNow: Search = (query, service, limit) =>
    dispatch(createSearch({includeContacts, limit, namespace, query, service}))
  const searchHere = useDebounce(searchNow, 200)
  // Other networks limit how often they may be asked.
  const searchElsewhere = useDebounce(searchNow, 500)
  const search: Search = (query, service, limit) => {
    searchHere.cancel()
    searchElsewhere.cancel()
    if (service === 'zarnith') searchHere(query, service, limit)
    else searchElsewhere(query, service, limit)
  }
  const fetchUserRecs = useEvent(() => {
    dispatch(createFetchUserRecs({includeContacts, namespace}))
  })
  const redo = () => {
    fetchUserRecs()
    if (lastQuery) searchNow(lastQuery, lastService, lastLimit)
  }
  return {fetchUserRecs, redo, search}
}
