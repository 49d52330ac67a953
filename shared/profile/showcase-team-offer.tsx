import {
  Avatar,
  Box,
  Button,
  HeaderLink,
  InfoNote,
  ListItem2,
  LoadFailed,
  Modal,
  SaveError,
  TeamName,
  Text,
} from '@/common-adapters'
import {createSetMemberPublicity} from '@/constants/actions/teams'
import type {TeamMeta} from '@/constants/teams/meta'
import {isAdminOrOwner} from '@/constants/teams/roles'
import {sortTeamsByName} from '@/constants/teams/selectors'
import {globalMargins, padding, styleSheetCreate} from '@/styles'
import {useTeamsSubscribe} from '@/teams/use-subscriptions'
import {useTeamListLoad} from '@/teams/use-team-list-load'
import {useSelector} from '@/util/container'
import {useNavigate} from '@/util/use-navigate'
import {useSetting} from '@/util/use-setting'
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
        <TeamRow key={team.id} firstItem={index === 0} team={team} />
      ))}
    </Modal>
  )
}

const TeamRow = ({firstItem, team}: {firstItem: boolean; team: TeamMeta}) => {
  const {allowPromote, id, isMember, isOpen, memberCount, role, teamname} = team
  const styles = useStyles()
  const showcasing = useSetting(team.showcasing, showcase => createSetMemberPublicity({showcase, teamID: id}))
  const canShowcase = (allowPromote && isMember) || isAdminOrOwner(role)
  const button = (
    <Button
      small
      label={showcasing.value ? 'Featured' : 'Feature'}
      mode={showcasing.value ? 'Secondary' : 'Primary'}
      type="Success"
      waiting={showcasing.saving}
      onClick={() => showcasing.set(!showcasing.value)}
    />
  )
  const refusal = (
    <Text style={styles.refusal} type="BodyTiny">
      {isMember ? 'Admins aren’t allowing members to feature.' : 'Add yourself to the team first.'}
    </Text>
  )
  return (
    <>
      <ListItem2
        action={team.showcasing || canShowcase ? button : refusal}
        body={
          <Box>
            <TeamName isOpen={isOpen} name={teamname} />
            <Text type="BodySmall">{describeMemberCount(memberCount)}</Text>
          </Box>
        }
        firstItem={firstItem}
        icon={<Avatar size={48} teamname={teamname} />}
        type="Large"
      />
      {showcasing.error && (
        <Box style={styles.error}>
          <SaveError error={showcasing.error} />
        </Box>
      )}
    </>
  )
}

const useStyles = styleSheetCreate(() => ({
  error: padding(0, globalMargins.small, globalMargins.tiny),
  note: {padding: globalMargins.small},
  refusal: {textAlign: 'right', width: 120},
}))
