import {useRoute} from '@react-navigation/native'
import {Avatar, Box, Box2, ClickableBox, Icon, Text, usePopup2} from '@/common-adapters'
import {createNavigateAppend} from '@/constants/actions/route-tree'
import type {TeamID} from '@/constants/teams/ids'
import {isTeamWithChosenChannels} from '@/constants/teams/selectors'
import {globalMargins, styleSheetCreate} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import {InfoPanelMenu} from '../../info-panel/menu'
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
  const badgeSubscribe = useSelector(state => !isTeamWithChosenChannels(state, teamname))
  const {popup, toggleShowingPopup} = usePopup2(({hide}) => <InfoPanelMenu teamID={teamID} onHidden={hide} />)
  return (
    <Box2 direction="horizontal">
      <ClickableBox role="button" style={styles.row} onClick={openTeam}>
        <Avatar size={32} teamname={teamname} />
        <Text ellipsizeMode="middle" lineClamp={1} style={styles.name} type="BodySmallSemibold">
          {teamname}
        </Text>
      </ClickableBox>
      <Icon hint={`Menu of ${teamname}`} padding="tiny" type="iconfont-gear" onClick={toggleShowingPopup} />
      {badgeSubscribe && <Box style={styles.badge} />}
      {popup}
    </Box2>
  )
}

const useStyles = styleSheetCreate(colors => ({
  badge: {
    backgroundColor: colors.blue,
    borderRadius: 4,
    height: 8,
    pointerEvents: 'none',
    position: 'absolute',
    right: 4,
    top: 8,
    width: 8,
  },
  name: {letterSpacing: 0.2},
  row: {
    alignItems: 'center',
    flex: 1,
    flexDirection: 'row',
    gap: globalMargins.tiny,
    height: bigHeaderHeight,
    paddingHorizontal: globalMargins.tiny,
  },
}))
