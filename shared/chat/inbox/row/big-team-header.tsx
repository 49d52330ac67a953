import {useRoute} from '@react-navigation/native'
import {Avatar, ClickableBox, Text} from '@/common-adapters'
import {createNavigateAppend} from '@/constants/actions/route-tree'
import type {TeamID} from '@/constants/teams/ids'
import {globalMargins, styleSheetCreate} from '@/styles'
import {useDispatch} from '@/util/container'
import {bigHeaderHeight} from '../rows'

interface BigTeamHeaderProps {
  teamID: TeamID
  teamname: string
}

/** The team that the channels below belong to. */
export const BigTeamHeader = ({teamID, teamname}: BigTeamHeaderProps) => {
  const dispatch = useDispatch()
  const styles = useStyles()
  const {key} = useRoute()
  const openTeam = () =>
    dispatch(
      createNavigateAppend({fromKey: key, path: ['tabs.teamsTab', {props: {teamID}, selected: 'team'}]})
    )
  return (
    <ClickableBox role="button" style={styles.row} onClick={openTeam}>
      <Avatar size={32} teamname={teamname} />
      <Text ellipsizeMode="middle" lineClamp={1} style={styles.name} type="BodySmallSemibold">
        {teamname}
      </Text>
    </ClickableBox>
  )
}

const useStyles = styleSheetCreate(() => ({
  name: {letterSpacing: 0.2},
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: globalMargins.tiny,
    height: bigHeaderHeight,
    paddingHorizontal: globalMargins.tiny,
  },
}))
