/*
 * Heads the member page with the team link, the person's avatar and names, and buttons to chat, to
 * see the profile and to block. Name and join time come from the team's details in the store, so
 * they fill in once those are loaded; the username comes from the caller and is there from the
 * start.
 */
import {Avatar, Box2, Button, Text, useMenu} from '@/common-adapters'
import {createPreviewConversation} from '@/constants/actions/chat'
import {createShowUserProfile} from '@/constants/actions/profile'
import type {OfTeam} from '@/constants/actions/teams/of-team'
import {getTeamDetails} from '@/constants/teams/selectors'
import {globalMargins, globalStyles} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import {formatTimeForTeamMember} from '@/util/format-time'
import {useNavigate} from '@/util/use-navigate'
import {TeamLink} from '../common/team-link'

export const TeamMemberHeader = ({teamID, username}: OfTeam & {username: string}) => {
  const dispatch = useDispatch()
  const {open} = useNavigate()
  // Undefined while the details lack this user, which also covers somebody who is not in the team.
  // Then both the full name and the "Joined" line are left out. A member without a join time gets
  // "Joined this team" instead of a date.
  const member = useSelector(state => getTeamDetails(state, teamID).members.get(username))
  // Hides the button that opens the menu, so users are not offered to block themselves.
  const isYou = useSelector(({config}) => config.username === username)
  const {popup, toggleShowingPopup} = useMenu(() => ({
    items: [
      {
        danger: true,
        icon: 'iconfont-remove',
        // The modal opens with blocking already chosen through `blockUserByDefault`; nothing is
        // blocked by this press itself.
        onClick: () => open({props: {blockUserByDefault: true, username}, selected: 'chatBlockingModal'}),
        title: 'Block',
      },
    ],
  }))
  return (
    <Box2 direction="vertical" gap="xsmall" style={{padding: globalMargins.small, paddingTop: 0}}>
      <TeamLink teamID={teamID} />
      <Box2 direction="horizontal" gap="small">
        <Avatar size={64} username={username} />
        <Box2 direction="vertical" style={globalStyles.flexOne}>
          <Text type="Header">{username}</Text>
          {!!member?.fullName && (
            <Text lineClamp={1} type="BodySemibold">
              {member.fullName}
            </Text>
          )}
          {member && (
            <Text type="BodySmall">{`Joined ${member.joinTime ? formatTimeForTeamMember(member.joinTime) : 'this team'}`}</Text>
          )}
        </Box2>
      </Box2>
      <Box2 direction="horizontal" gap="tiny">
        <Button
          small
          label="Chat"
          onClick={() =>
            dispatch(createPreviewConversation({participants: [username], reason: 'memberView'}))
          }
        />
        <Button
          small
          label="View profile"
          mode="Secondary"
          onClick={() => dispatch(createShowUserProfile({username}))}
        />
        {!isYou && (
          <Button
            small
            hint="More actions"
            icon="iconfont-ellipsis"
            mode="Secondary"
            onClick={toggleShowingPopup}
          />
        )}
      </Box2>
      {popup}
    </Box2>
  )
}
