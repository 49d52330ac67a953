/*
 * Lays out the settings page of a team, showing each part according to the user's rights and
 * whether the team is big. The simple switches are SettingBoxes, each given a stored value, an
 * action that saves it and one that reads it anew. Those last two have to fit the place where the
 * value lives: values from the team's meta are reloaded with createGetTeams, values from its
 * details with createLoadTeam. Opening the team and its default channels have components of their
 * own.
 */
import {RetentionSwitcher} from '@/chat/info-panel/settings/retention'
import {Box2, Text} from '@/common-adapters'
import {
  createGetTeams,
  createLoadTeam,
  createSetMemberPublicity,
  createSetPublicity,
} from '@/constants/actions/teams'
import type {OfTeam} from '@/constants/actions/teams/of-team'
import {canShowcase, getCanPerformByID} from '@/constants/teams/permissions'
import {getTeamDetails, getTeamMeta, isBigTeam} from '@/constants/teams/selectors'
import {webHost} from '@/constants/web-links'
import {globalMargins} from '@/styles'
import {useSelector} from '@/util/container'
import {AccessSettings} from './access'
import {DefaultChannels} from './default-channels'
import {SettingBox} from './setting-box'

const popularTeams = `${webHost}/popular-teams`
const willBePublic = 'Team descriptions and number of members will be public.'

const SetMemberShowcase = ({teamID}: OfTeam) => {
  const {isMember, showcasing} = useSelector(state => getTeamMeta(state, teamID))
  const isAllowed = useSelector(state => canShowcase(state, teamID))
  // Either the reason why the box is disabled or false. Not being a member is checked first, so
  // someone outside the team is told to join even if members may not feature it either. The reason
  // also takes the place of the usual subtitle.
  const obstacle = !isMember
    ? 'You must join this team to feature it on your profile.'
    : !isAllowed && "Admins aren't allowing members to feature this team on their profile."
  return (
    <SettingBox
      disabled={!!obstacle}
      label="Feature team on your own profile"
      load={createGetTeams({forceReload: true})}
      save={showcase => createSetMemberPublicity({showcase, teamID})}
      stored={showcasing}
      subtitle={
        obstacle ||
        'Your profile will mention this team. Team description and number of members will be public.'
      }
    />
  )
}

export const Settings = ({teamID}: OfTeam) => {
  // allowPromote comes from the team's meta, so its box reloads the list of teams.
  const {allowPromote} = useSelector(state => getTeamMeta(state, teamID))
  // teamShowcased comes from the team's details, so its box reloads this one team.
  const {teamShowcased} = useSelector(state => getTeamDetails(state, teamID).settings)
  const can = useSelector(state => getCanPerformByID(state, teamID))
  // Decides which kind of retention setting is shown, and whether there are default channels to
  // set at all.
  const isBig = useSelector(state => isBigTeam(state, teamID))
  return (
    <Box2 direction="vertical" gap="small" style={{maxWidth: 600, padding: globalMargins.small}}>
      <SetMemberShowcase teamID={teamID} />
      {(can.changeOpenTeam || can.setTeamShowcase || can.setPublicityAny) && <Text type="Header">Team</Text>}
      {can.setPublicityAny && (
        <SettingBox
          label="Allow non-admin members to feature the team on their profile"
          load={createGetTeams({forceReload: true})}
          save={publicityAnyMember => createSetPublicity({settings: {publicityAnyMember}, teamID})}
          stored={allowPromote}
          subtitle={willBePublic}
        />
      )}
      {can.setTeamShowcase && (
        <SettingBox
          label={
            <>
              {'Publicize this team on '}
              <Text type="BodyPrimaryLink" onClickURL={`https://${popularTeams}`}>
                {popularTeams}
              </Text>
            </>
          }
          load={createLoadTeam({teamID})}
          save={publicityTeam => createSetPublicity({settings: {publicityTeam}, teamID})}
          stored={teamShowcased}
          subtitle={willBePublic}
        />
      )}
      <AccessSettings teamID={teamID} />
      {can.chat && <RetentionSwitcher entityType={isBig ? 'big team' : 'small team'} teamID={teamID} />}
      {isBig && <DefaultChannels teamID={teamID} />}
    </Box2>
  )
}
