import {Animation, List, Text} from '@/common-adapters'
import {searchWaitingKey, type TeamBuildingNamespace, type TeamBuildingUser} from '@/constants/team-building'
import {globalMargins, styleSheetCreate} from '@/styles'
import {useAnyWaiting, useSelector} from '@/util/container'
import {RecsAndRecos} from '../recommendations'
import type {Entry} from '../recommendations/entries'
import {serviceLooks} from '../service-looks'
import {type RowContext, UserResult} from './user-result'

const suggestion = (namespace: TeamBuildingNamespace, network: string) => {
  if (namespace === 'people')
    return `Search for anyone on ${network} and start a chat. Your messages will unlock after they install Zarnith and prove their ${network} username.`
  if (namespace === 'teams')
    return `Add anyone from ${network}, then tell them to install Zarnith. They will automatically join the team once they sign up and prove their ${network} username.`
  return `Start a chat with anyone on ${network}, then tell them to install Zarnith. Your messages will unlock after they sign up and prove their ${network} username.`
}

const nextPage = 20

interface ListBodyProps {
  isTyped: boolean
  onSearchFor: (limit: number) => void
  recommendations?: ReadonlyArray<Entry>
  /** Absent until the service has answered. */
  results?: ReadonlyArray<TeamBuildingUser>
  row: RowContext
}

/** What stands below the search box. */
export const ListBody = ({isTyped, onSearchFor, recommendations, results, row}: ListBodyProps) => {
  const styles = useStyles()
  const {namespace, resultForService} = row
  const hasFailed = useSelector(state => !!state[namespace].teamBuilding.error)
  const hasMore = useSelector(state => state[namespace].teamBuilding.hasMore)
  const isLoading = useAnyWaiting(searchWaitingKey)
  const note = (text: string) => (
    <Text center style={styles.note} type="BodySmall">
      {text}
    </Text>
  )
  if (!isTyped) {
    if (resultForService !== 'zarnith')
      return note(suggestion(namespace, serviceLooks[resultForService].label))
    return recommendations && <RecsAndRecos entries={recommendations} row={row} />
  }
  if (!results) return !hasFailed && <Animation animationType="spinner" style={styles.spinner} />
  if (results.length === 0) return note('Sorry, no results were found.')
  return (
    <List
      hidesKeyboard
      indexAsKey
      items={results}
      more={{hasMore, held: results, isLoading, load: () => onSearchFor(results.length + nextPage)}}
      renderItem={({item}) => <UserResult {...row} user={item} />}
    />
  )
}

const useStyles = styleSheetCreate(() => ({
  note: {alignSelf: 'center', marginTop: globalMargins.large, maxWidth: '80%'},
  spinner: {alignSelf: 'center', height: 48, marginTop: globalMargins.large, width: 48},
}))
