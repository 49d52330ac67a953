/*
 * Draws a team that the person belongs to, as a line that unfolds into details. The unfolded part
 * shows activity and channels and offers, as far as permissions allow, to change the role, add to
 * channels, or leave or remove. Whether the row is open is kept by the parent; the role picker's
 * state is kept here, and closing the row drops it.
 */
import {useState} from 'react'
import {Box2, Button, Icon, InlineDropdown} from '@/common-adapters'
import {canRemoveMember, getCanPerformByID} from '@/constants/teams/permissions'
import {isAdminOrOwner} from '@/constants/teams/roles'
import {isBigTeam} from '@/constants/teams/selectors'
import {globalMargins, globalStyles} from '@/styles'
import {useSelector} from '@/util/container'
import {formatTimeForTeamMember} from '@/util/format-time'
import {useNavigate} from '@/util/use-navigate'
import {RoleLabel} from '../common/role-label'
import type {Role} from '../role-picker'
import {EditRolePicker} from '../role-picker/edit-role-picker'
import {ChannelsOfMember, LastActivity} from './node-facts'
import {NodeLine} from './node-line'
import type {MembershipNode} from './use-memberships'

interface Props {
  /** The page is about the user, and this is its own team. */
  isParentTeamMe: boolean
  node: MembershipNode
  username: string
}

/**
 * Every permission is looked up for this node's team, not for the team of the page, so the buttons
 * can differ from row to row.
 */
const Details = ({isParentTeamMe, node: {teamID, type}, username}: Props) => {
  const {close, open} = useNavigate()
  // Turns the same buttons from acting on another person into acting on oneself: "Kick out"
  // becomes "Leave team" and opens a different modal, which needs the team only.
  const isMe = useSelector(({config}) => config.username === username)
  const {manageMembers} = useSelector(state => getCanPerformByID(state, teamID))
  const isBig = useSelector(state => isBigTeam(state, teamID))
  // Covers both leaving and removing, so one flag decides whether the red button is there at all.
  const mayRemove = useSelector(state => canRemoveMember(state, teamID, username))
  // The dropdown only opens the picker; `type` serves as its preset role. After a save, the page
  // closes only if users lowered their own role in the page's own team below admin. The same
  // change in a subteam's row leaves it open.
  const [isPicking, setPicking] = useState(false)
  // The page is for those who manage the team.
  const onSaved = (role: Role) => isParentTeamMe && !isAdminOrOwner(role) && close()
  return (
    <Box2
      direction="vertical"
      gap="tiny"
      style={{padding: globalMargins.small, paddingLeft: 72, paddingTop: 0}}
    >
      {manageMembers && (
        <InlineDropdown
          containerStyle={{alignSelf: 'flex-start'}}
          label={<RoleLabel teamRole={type} />}
          onPress={() => setPicking(true)}
        />
      )}
      <LastActivity teamID={teamID} username={username} />
      {isBig && <ChannelsOfMember teamID={teamID} username={username} />}
      <Box2 direction="horizontal" gap="tiny" style={globalStyles.flexWrap}>
        {isBig && (manageMembers || isMe) && (
          <Button
            small
            label={isMe ? 'Join channels' : 'Add to channels'}
            mode="Secondary"
            onClick={() => open({props: {teamID, usernames: [username]}, selected: 'teamAddToChannels'})}
          />
        )}
        {mayRemove && (
          <Button
            small
            icon={isMe ? 'iconfont-team-leave' : 'iconfont-block'}
            label={isMe ? 'Leave team' : 'Kick out'}
            mode="Secondary"
            type="Danger"
            onClick={() =>
              open(
                isMe
                  ? {props: {teamID}, selected: 'teamReallyLeaveTeam'}
                  : {props: {members: [username], teamID}, selected: 'teamReallyRemoveMember'}
              )
            }
          />
        )}
      </Box2>
      {isPicking && (
        <EditRolePicker
          presetRole={type}
          teamID={teamID}
          usernames={[username]}
          onClose={() => setPicking(false)}
          onSaved={onSaved}
        />
      )}
    </Box2>
  )
}

/**
 * The rest of the props goes on to `Details`, which is mounted only while `expanded` is true. A
 * folded row therefore runs none of its lookups, nor the channel list of a big team.
 */
export const NodeInRow = ({
  expanded,
  firstItem,
  onToggle,
  ...props
}: Props & {expanded: boolean; firstItem: boolean; onToggle: () => void}) => {
  // A missing or zero `joinTime` gives an empty subtitle, which the line leaves out.
  const {joinTime, teamname} = props.node
  return (
    <>
      <NodeLine
        firstItem={firstItem}
        node={props.node}
        subtitle={joinTime ? `Joined ${formatTimeForTeamMember(joinTime)}` : ''}
        onClick={onToggle}
      >
        <Icon
          hint={`${expanded ? 'Hide' : 'Show'} details of ${teamname}`}
          padding="xsmall"
          sizeType="Tiny"
          type={expanded ? 'iconfont-caret-down' : 'iconfont-caret-right'}
          onClick={onToggle}
        />
      </NodeLine>
      {expanded && <Details {...props} />}
    </>
  )
}
