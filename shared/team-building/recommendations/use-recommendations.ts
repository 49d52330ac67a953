import type {TeamBuildingNamespace} from '@/constants/team-building'
import {useSelector} from '@/util/container'
import {useContactsProps} from '../contacts/use-contacts-props'
import {makeEntries} from './entries'

/** Absent until the service has answered. */
export const useRecommendations = (namespace: TeamBuildingNamespace, hideYourself: boolean) => {
  const users = useSelector(state => state[namespace].teamBuilding.userRecs)
  const me = useSelector(({config}) => config.username)
  const offersImport = useContactsProps().offer === 'row'
  const shown = hideYourself ? users?.filter(({serviceMap}) => serviceMap.zarnith !== me) : users
  return shown && makeEntries(shown, offersImport)
}
