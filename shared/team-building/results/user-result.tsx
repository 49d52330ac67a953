import {shallowEqual} from 'react-redux'
import {Avatar, Box, ClickableBox, Icon} from '@/common-adapters'
import {createPreviewConversation} from '@/constants/actions/chat'
import {createCancelTeamBuilding} from '@/constants/actions/team-building'
import {
  findPick,
  followStateHelperWithId,
  isPreExistingTeamMember,
  type ServiceId,
  type TeamBuildingNamespace,
  type TeamBuildingUser,
} from '@/constants/team-building'
import type {TeamID} from '@/constants/teams/ids'
import {globalMargins, styleSheetCreate, useColors} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import {serviceLooks, useAccentColor} from '../service-looks'
import {Names} from './names'

/** What all rows of a list share. */
export interface RowContext {
  namespace: TeamBuildingNamespace
  onAdd: (user: TeamBuildingUser) => void
  onRemove: (user: TeamBuildingUser) => void
  resultForService: ServiceId
  teamID: TeamID
}

const userResultHeight = globalMargins.xlarge
const avatarSize = 48

/** What a press does on a row that is not like the others. */
const offerOf = (namespace: TeamBuildingNamespace, isYou: boolean, ownName?: string) => {
  if (namespace === 'teams') return isYou ? 'Add yourself to the team' : undefined
  if (namespace !== 'chat2') return undefined
  if (isYou) return 'Write secure notes to yourself'
  return ownName === 'wavebot' ? 'Say hi, play puzzles, or ask for help' : undefined
}

/** One person in a list, who is picked or let go by a press. */
export const UserResult = ({
  namespace,
  onAdd,
  onRemove,
  resultForService,
  teamID,
  user,
}: RowContext & {user: TeamBuildingUser}) => {
  const colors = useColors()
  const dispatch = useDispatch()
  const styles = useStyles()
  const ownName = user.serviceMap.zarnith || undefined
  const {followingState, inTeam, isMember} = useSelector(
    state => ({
      followingState: followStateHelperWithId(state.config.username, state.config.following, ownName),
      inTeam: !!findPick(state[namespace].teamBuilding.teamSoFar, user),
      isMember: isPreExistingTeamMember(state, teamID, user),
    }),
    shallowEqual
  )
  const offer = isMember ? undefined : offerOf(namespace, followingState === 'You', ownName)
  const hasTick = namespace !== 'people' && !isMember && !offer

  const chatAtOnce = (username: string) => {
    dispatch(createCancelTeamBuilding({namespace}))
    dispatch(createPreviewConversation({participants: [username], reason: 'search'}))
  }
  const press = () => {
    if (inTeam) onRemove(user)
    else if (offer && ownName && namespace === 'chat2') chatAtOnce(ownName)
    else onAdd(user)
  }
  return (
    <ClickableBox
      aria-checked={hasTick ? inTeam : undefined}
      role={hasTick ? 'checkbox' : 'button'}
      style={styles.row}
      onClick={isMember ? undefined : press}
    >
      {ownName || user.pictureUrl || resultForService === 'zarnith' ? (
        <Avatar
          imageOverrideUrl={ownName ? undefined : user.pictureUrl}
          size={avatarSize}
          username={ownName}
        />
      ) : (
        <ServiceAvatar service={resultForService} />
      )}
      <Box style={styles.names}>
        <Names
          followingState={followingState}
          isMember={isMember}
          offer={offer}
          resultForService={resultForService}
          user={user}
        />
      </Box>
      {hasTick && (
        <Icon
          color={inTeam ? colors.blue : colors.black_20}
          fontSize={22}
          type={inTeam ? 'iconfont-success' : 'iconfont-circle'}
        />
      )}
    </ClickableBox>
  )
}

const ServiceAvatar = ({service}: {service: ServiceId}) => (
  <Icon color={useAccentColor(service)} fontSize={avatarSize} type={serviceLooks[service].icon} />
)

const useStyles = styleSheetCreate(() => ({
  names: {flex: 1, minWidth: 0},
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: globalMargins.xsmall,
    height: userResultHeight,
    paddingLeft: globalMargins.small,
    // The alphabet index stands there.
    paddingRight: globalMargins.mediumLarge,
  },
}))
