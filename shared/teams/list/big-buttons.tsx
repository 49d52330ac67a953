/*
 * Draws the two large tiles above the team list, one to create a team and one to join one. Both
 * share the same tile frame but act differently: creating goes through a store action, which
 * decides between wizard and modal, while joining opens its dialog by navigation.
 */
import type {ReactNode} from 'react'
import {Avatar, Box, Box2, ClickableBox, Icon, Text} from '@/common-adapters'
import {createLaunchNewTeamWizardOrModal} from '@/constants/actions/teams'
import {borderRadius, globalMargins, globalStyles, styleSheetCreate, useColors} from '@/styles'
import {useDispatch} from '@/util/container'
import {useNavigate} from '@/util/use-navigate'

/**
 * The label is both the visible text and the accessible name, so the two cannot drift apart.
 */
const Tile = ({children, label, onClick}: {children: ReactNode; label: string; onClick: () => void}) => {
  const styles = useStyles()
  return (
    <ClickableBox aria-label={label} role="button" style={styles.tile} onClick={onClick}>
      <Text type="BodyBig">{label}</Text>
      {children}
    </ClickableBox>
  )
}

export const TeamBigButtons = () => {
  const colors = useColors()
  const styles = useStyles()
  const dispatch = useDispatch()
  const {open} = useNavigate()
  return (
    <Box2 direction="horizontal" gap="tiny" style={styles.row}>
      <Tile label="Create a team" onClick={() => dispatch(createLaunchNewTeamWizardOrModal())}>
        <Box>
          <Avatar isTeam size={96} />
          <Box style={styles.plus}>
            <Icon color={colors.blue} fontSize={28} type="iconfont-add-solid" />
          </Box>
        </Box>
      </Tile>
      <Tile label="Join a team" onClick={() => open('teamJoinTeamDialog')}>
        <Icon type="icon-illustration-teams-96" />
      </Tile>
    </Box2>
  )
}

/**
 * The hook is defined below the components that use it, which works because they call it only when
 * rendering, after the module has been evaluated. In `plus`, a radius of 15 on a 30 by 30 box
 * gives a full circle, and the offsets of -6 let it hang over the avatar's lower right corner.
 * Change size and radius together.
 */
const useStyles = styleSheetCreate(colors => ({
  plus: {
    ...globalStyles.flexBoxCenter,
    backgroundColor: colors.white,
    borderRadius: 15,
    bottom: -6,
    height: 30,
    position: 'absolute',
    right: -6,
    width: 30,
  },
  row: {backgroundColor: colors.blueGrey, padding: globalMargins.xsmall, paddingBottom: 0},
  tile: {
    alignItems: 'center',
    alignSelf: 'stretch',
    backgroundColor: colors.white,
    borderColor: colors.black_10,
    borderRadius,
    borderWidth: 1,
    flex: 1,
    gap: globalMargins.tiny,
    paddingVertical: globalMargins.small,
  },
}))
