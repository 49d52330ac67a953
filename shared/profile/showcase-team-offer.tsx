import {
  Avatar,
  Box,
  HeaderLink,
  InfoNote,
  ListItem2,
  LoadFailed,
  Modal,
  TeamName,
  Text,
  WaitingButton,
} from '@/common-adapters'
import {createSetMemberPublicity} from '@/constants/actions/teams'
import type {TeamMeta} from '@/constants/teams/meta'
import {isAdminOrOwner} from '@/constants/teams/roles'
import {sortTeamsByName} from '@/constants/teams/selectors'
import {teamWaitingKey} from '@/constants/teams/waiting-keys'
import {globalMargins, styleSheetCreate} from '@/styles'
import {useTeamsSubscribe} from '@/teams/use-subscriptions'
import {useTeamListLoad} from '@/teams/use-team-list-load'
import {useDispatch, useSelector} from '@/util/container'
import {useNavigate} from '@/util/use-navigate'
import {describeMemberCount} from '@/util/words'

/** The profile below checks itself again when it is back in view. */
export const ShowcaseTeamOffer = () => {
  const styles = useStyles()
  const {close} = useNavigate()
  useTeamsSubscribe()
  const {error, reload} = useTeamListLoad()
  const metas = useSelector(({teams}) => sortTeamsByName(teams.teamMeta))
  const leftButton = <HeaderLink label="Close" onClick={close} />
  return (
    <Modal header={{leftButton, title: 'Feature your teams'}}>
      <InfoNote containerStyle={styles.note}>
        <Text center type="BodySmall">
          Featuring a team will encourage others to ask to join. The team's description and number of members
          will be public.
        </Text>
      </InfoNote>
      {error && <LoadFailed error={error} what="your teams" onRetry={reload} />}
      {metas.map((team, index) => (
        <ListItem2
          key={team.id}
          action={<FeatureButton team={team} />}
          body={
            <Box>
              <TeamName isOpen={team.isOpen} name={team.teamname} />
              <Text type="BodySmall">{describeMemberCount(team.memberCount)}</Text>
            </Box>
          }
          firstItem={index === 0}
          icon={<Avatar size={48} teamname={team.teamname} />}
          type="Large"
        />
      ))}
    </Modal>
  )
}

const FeatureButton = ({team: {allowPromote, id, isMember, role, showcasing}}: {team: TeamMeta}) => {
  const styles = useStyles()
  const dispatch = useDispatch()
  const canShowcase = (allowPromote && isMember) || isAdminOrOwner(role)
  return showcasing || canShowcase ? (
    <WaitingButton
      small
      label={showcasing ? 'Featured' : 'Feature'}
      mode={showcasing ? 'Secondary' : 'Primary'}
      type="Success"
      waitingKey={teamWaitingKey(id)}
      onClick={() => dispatch(createSetMemberPublicity({showcase: !showcasing, teamID: id}))}
    />
  ) : (
    <Text style={styles.refusal} type="BodyTiny">
      {isMember ? 'Admins aren’t allowing members to feature.' : 'Add yourself to the team first.'}
    </Text>
  )
}

const useStyles = styleSheetCreate(() => ({
  note: {padding: globalMargins.small},
  refusal: {textAlign: 'right', width: 120},
}))
