/*
 * Draws the top of a team's public page: avatar, name, open mark, description, member count and
 * the two actions. Everything shown comes from the info passed in; nothing is loaded here. Joining
 * opens the join dialog with the name filled in, while sharing toggles a popup that is rendered at
 * the end of the same box.
 */
import {Avatar, Box2, Button, OpenMeta, Text} from '@/common-adapters'
import type {Calls} from '@/constants/protocol/wire'
import {partsToTeamname} from '@/constants/teams/names'
import {globalMargins, globalStyles} from '@/styles'
import {useNavigate} from '@/util/use-navigate'
import {describeMemberCount} from '@/util/words'
import {useTeamLinkPopup} from '../common/use-team-link-popup'

/**
 * Taken from the RPC's result type, so a change in the protocol shows up here as a type error.
 */
export type UntrustedTeamInfo = Calls['zarnith.1.teams.getUntrustedTeamInfo']['result']

export const ExternalTeamHeader = ({info}: {info: UntrustedTeamInfo}) => {
  const {open} = useNavigate()
  // The name arrives in parts. The joined string feeds the avatar, the heading, the share popup
  // and the join dialog, so all four refer to the same team.
  const teamname = partsToTeamname(info.name)
  const share = useTeamLinkPopup(teamname)
  return (
    <Box2 direction="vertical" gap="xsmall" style={{padding: globalMargins.small, paddingTop: 0}}>
      <Box2 direction="horizontal" gap="small">
        <Avatar isTeam size={96} teamname={teamname} />
        <Box2 direction="vertical" gap="xtiny" style={globalStyles.flexOne}>
          <Text selectable lineClamp={3} type="Header">
            {teamname}
          </Text>
          {info.open && (
            <Box2 direction="horizontal">
              <OpenMeta />
            </Box2>
          )}
        </Box2>
      </Box2>
      <Box2 direction="vertical" gap="xtiny">
        {!!info.description && (
          <Text lineClamp={20} type="Body">
            {info.description}
          </Text>
        )}
        <Text type="BodySmall">{describeMemberCount(info.numMembers)}</Text>
      </Box2>
      <Box2 direction="horizontal" gap="tiny">
        <Button
          small
          label="Join team"
          type="Success"
          onClick={() => open({props: {initialTeamname: teamname}, selected: 'teamJoinTeamDialog'})}
        />
        <Button small label="Share" mode="Secondary" onClick={share.toggleShowingPopup} />
      </Box2>
      {share.popup}
    </Box2>
  )
}
