import type {TeamBuildingNamespace} from '@/constants/team-building'
import {useSelector} from '@/util/container'
import {useContactImport} from '../contacts/use-contact-import'
import {makeEntries} from './entries'

/** Absent until the service has answered. */
export const useRecommendations = (namespace: TeamBuildingNamespace, hideYourself: boolean) => {
  const users = useSelector(state => state[namespace].teamBuilding.userRecs)
  const me = useSelector(({config}) => config.username)
  const offersImport = useContactImport().offer === 'row'
  const shown = hideYourself ? users?.filter(({serviceMap}) => serviceMap.zarnith !== me) : users
  return shown && makeEntries(shown, offersImport)
}
