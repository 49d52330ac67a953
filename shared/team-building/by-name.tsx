import {useRef, useState} from 'react'
import type {TextInputKeyPressEvent} from 'react-native'
import {useStore} from 'react-redux'
import {Box, SearchFilter, useTapPause} from '@/common-adapters'
import {keepFocus} from '@/common-adapters/inputs/keep-focus'
import type {TeamBuildingParams} from '@/constants/routes/team-building'
import {
  findPick,
  isPreExistingTeamMember,
  type ServiceId,
  type TeamBuildingUser,
} from '@/constants/team-building'
import {noTeamID} from '@/constants/teams/ids'
import type {RootState} from '@/reducers'
import {globalMargins, globalStyles, styleSheetCreate} from '@/styles'
import {useSelector} from '@/util/container'
import {useEvent} from '@/util/hooks'
import {isPerson} from './recommendations/entries'
import {useRecommendations} from './recommendations/use-recommendations'
import {ListBody} from './results/list-body'
import {serviceLooks} from './service-looks'

interface ByNameProps {
  onAdd: (user: TeamBuildingUser) => void
  onChangeText: (text: string) => void
  onFinishTeamBuilding: () => void
  onRemove: (user: TeamBuildingUser) => void
  /** Asks for that many results. */
  onSearchFor: (limit: number) => void
  params: TeamBuildingParams
  service: ServiceId
  text: string
}

/** The search box, and whom it finds on one service. */
export const ByName = ({
  onAdd,
  onChangeText,
  onFinishTeamBuilding,
  onRemove,
  onSearchFor,
  params: {namespace, recommendedHideYourself = false, teamID = noTeamID},
  service,
  text,
}: ByNameProps) => {
  const styles = useStyles()
  const {getState} = useStore<RootState>()
  /** The entry that a keyboard's Enter picks; -1 for none, as long as nothing tells whom the user is looking for. */
  const highlighted = useRef(-1)
  const teamSoFar = useSelector(state => state[namespace].teamBuilding.teamSoFar)
  const results = useSelector(state =>
    state[namespace].teamBuilding.searchResults.get(text.trim())?.get(service)
  )
  const recommendations = useRecommendations(namespace, recommendedHideYourself)

  const changeText = (next: string) => {
    highlighted.current = next ? 0 : -1
    onChangeText(next)
  }
  const [finds, setFinds] = useState(0)
  // The pick of somebody who was found brings another list, which nobody has read yet.
  const pause = useTapPause(finds, 750)
  // These two stay the same while the user types, so that the rows aren't drawn again.
  const add = useEvent((user: TeamBuildingUser) => {
    if (text) setFinds(finds + 1)
    changeText('')
    onAdd(user)
  })
  const remove = useEvent(onRemove)

  const pickHighlighted = () => {
    const recommended = service === 'zarnith' ? recommendations?.filter(isPerson) : undefined
    const people = (text ? results : recommended) ?? []
    const user = highlighted.current < 0 ? undefined : people[highlighted.current % people.length]
    if (!user) {
      if (!text && teamSoFar.size > 0) onFinishTeamBuilding()
    } else if (findPick(teamSoFar, user)) {
      remove(user)
      changeText('')
    } else if (!isPreExistingTeamMember(getState(), teamID, user)) add(user)
  }
  const handleKeyDown = (event: TextInputKeyPressEvent) => {
    const {key} = event.nativeEvent
    if (key === 'Tab' && text) pickHighlighted()
    else if (key === 'ArrowDown') highlighted.current += 1
    else if (key === 'ArrowUp') highlighted.current = Math.max(0, highlighted.current - 1)
    else return
    event.preventDefault()
  }

  return (
    <>
      <SearchFilter
        focusOnMount={service !== 'zarnith'}
        icon="iconfont-search"
        placeholderText={`Search ${serviceLooks[service].placeholder}`}
        style={styles.box}
        value={text}
        onChange={changeText}
        onEnterKeyDown={pickHighlighted}
        onKeyPress={handleKeyDown}
      />
      {/* Whoever picks somebody goes on with the next name. */}
      <Box {...keepFocus} style={globalStyles.flexOne}>
        <Box collapsable={false} style={[globalStyles.flexOne, pause]}>
          <ListBody
            isTyped={!!text}
            recommendations={recommendations}
            results={results}
            row={{namespace, onAdd: add, onRemove: remove, resultForService: service, teamID}}
            onSearchFor={onSearchFor}
          />
        </Box>
      </Box>
    </>
  )
}

const useStyles = styleSheetCreate(() => ({box: {marginVertical: globalMargins.tiny}}))
