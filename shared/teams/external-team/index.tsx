/*
 * Shows the public side of a team and moves on to the team's own page once the user has joined.
 * The route's team name drives two independent paths: a load of the public info, and a watch on
 * the user's role in the store. Until info arrives a placeholder stands in, which also covers
 * failures; afterwards the header and a sorted member list are drawn.
 */
import {useIsFocused} from '@react-navigation/native'
import {useEffect, useRef} from 'react'
import {Avatar, Box2, ConnectedUsernames, ListItem2, ProgressIndicator, Reload, Text} from '@/common-adapters'
import {createPreviewConversation} from '@/constants/actions/chat'
import {createShowUserProfile} from '@/constants/actions/profile'
import {teamsGetUntrustedTeamInfoRpcPromise} from '@/constants/protocol/zarnith1'
import type {ScreenProps} from '@/constants/routes/route-table'
import {teamnameToParts} from '@/constants/teams/names'
import {getRole} from '@/constants/teams/permissions'
import {compareTeamRoles, roleByNumber} from '@/constants/teams/roles'
import {getTeamID} from '@/constants/teams/selectors'
import {isCutOff} from '@/engine/errors'
import {globalMargins, useColors} from '@/styles'
import {compareNames} from '@/util/compare-names'
import {useDispatch, useEvent, useSelector} from '@/util/container'
import {useLoad} from '@/util/use-load'
import {useNavigate} from '@/util/use-navigate'
import {makeNothingRow} from '../common/nothing-row'
import {Page, pageOptions} from '../common/page'
import {RoleLabel} from '../common/role-label'
import {RowButton} from '../common/row-button'
import {makeSection, Sections} from '../common/sections'
import {useTeamsSubscribe} from '../use-subscriptions'
import {ExternalTeamHeader, type UntrustedTeamInfo} from './header'

type PublicMember = NonNullable<UntrustedTeamInfo['publicMembers']>[number]

const MemberRow = ({
  firstItem,
  member: {fullName, role, username},
}: {
  firstItem: boolean
  member: PublicMember
}) => {
  const dispatch = useDispatch()
  // A name made of spaces becomes empty here, which keeps a lone bullet from appearing after the
  // role.
  const name = fullName.trim()
  const body = (
    <>
      <ConnectedUsernames colorFollowing type="BodyBold" usernames={username} onUsernameClicked="profile" />
      <Box2 fullWidth direction="horizontal" gap="xtiny">
        <RoleLabel teamRole={roleByNumber(role)} />
        {!!name && <Text lineClamp={1} type="BodySmall">{`• ${name}`}</Text>}
      </Box2>
    </>
  )
  return (
    <ListItem2
      action={
        <RowButton
          hint={`Open chat with ${username}`}
          icon="iconfont-chat"
          onClick={() =>
            dispatch(createPreviewConversation({participants: [username], reason: 'teamMember'}))
          }
        />
      }
      body={body}
      firstItem={firstItem}
      icon={<Avatar size={32} username={username} />}
      type="Large"
      onClick={() => dispatch(createShowUserProfile({username}))}
    />
  )
}

const ExternalTeamInfo = ({info}: {info: UntrustedTeamInfo}) => {
  // Sorting works in place, so the list is copied first to leave the loaded info untouched. Roles
  // decide the order; when they compare as 0, the usernames do.
  const members = [...(info.publicMembers ?? [])].sort(
    (a, b) =>
      compareTeamRoles(roleByNumber(a.role), roleByNumber(b.role)) || compareNames(a.username, b.username)
  )
  // The second entry is false when there are members, so the notice about having none appears just
  // for an empty list.
  const sections = [
    makeSection({
      data: members,
      key: 'members',
      keyOf: ({username}) => username,
      renderItem: ({index, item}) => <MemberRow firstItem={index === 0} member={item} />,
      title: 'Public members',
    }),
    members.length === 0 && makeNothingRow('This team has no public members.'),
  ]
  return <Sections header={<ExternalTeamHeader info={info} />} sections={sections} />
}

/**
 * Covers three states: no error yet means loading, a cut connection offers a retry, and any other
 * error is shown as a team that is missing or has nothing public.
 */
const Missing = ({error, onRetry}: {error?: Error; onRetry: () => void}) => {
  const colors = useColors()
  // A lost connection says nothing about the team.
  if (error && isCutOff(error)) return <Reload reason={error.message} onReload={onRetry} />
  return (
    <Box2 centerChildren direction="vertical" gap="small" style={{flex: 1, padding: globalMargins.medium}}>
      {!error && <ProgressIndicator type="Large" />}
      <Text center style={error && {color: colors.redDarkOrRed}} type={error ? 'Body' : 'BodySmall'}>
        {error ? 'This team does not exist or it has no public information available.' : 'Loading team...'}
      </Text>
    </Box2>
  )
}

/** Whoever has joined the team finds its own page here. */
const useTeamPageOnceIn = (teamname: string) => {
  const {replace} = useNavigate()
  useTeamsSubscribe()
  const teamID = useSelector(state => getTeamID(state, teamname))
  // Before the user joins, this is false; it turns true when the store's role for the team changes
  // from 'none'.
  const isIn = useSelector(state => getRole(state, teamID) !== 'none')
  // Until the list of teams is loaded anew it may hold one that the user has left.
  const wasIn = useRef(isIn)
  const showTeam = useEvent(() => replace({props: {teamID}, selected: 'team'}))
  const isFocused = useIsFocused()
  // Focus is a condition and a dependency: if the role changes while another screen is in front,
  // such as the join dialog, the move waits until this one is focused again.
  useEffect(() => {
    if (isFocused && isIn && !wasIn.current) showTeam()
  }, [isFocused, isIn, showTeam])
}

/** What a team shows of itself to those who aren't in it. */
export const ExternalTeam = ({route}: ScreenProps<'teamExternalTeam'>) => {
  const {teamname} = route.params
  useTeamPageOnceIn(teamname)
  // The team name is passed along as the key of the load, since the request depends on nothing
  // else.
  const {data, error, reload} = useLoad(
    () => teamsGetUntrustedTeamInfoRpcPromise({teamName: teamnameToParts(teamname)}),
    teamname
  )
  // Data wins over an error, so info that is present stays on screen even if an error is set too.
  return <Page>{data ? <ExternalTeamInfo info={data} /> : <Missing error={error} onRetry={reload} />}</Page>
}
ExternalTeam.navigationOptions = pageOptions
