/*
 * Removes one or more members from a team and, if ticked, from its subteams. On confirming, the
 * others go first, then the selection of members is cleared, and the user's own exit comes last. A
 * failure stops the steps that follow and reaches the dialog as its error; confirming again
 * repeats the removals, with those already done counted as successes. When all went well the
 * dialog closes and leads back to the team's page, if that is in the path.
 */
import {useState} from 'react'
import {AvatarLine, Checkbox, ConfirmModal, LoadFailed, Text} from '@/common-adapters'
import {createNavUpToScreen} from '@/constants/actions/route-tree'
import {createLeaveTeam, createRemoveMember, createTeamSetMemberSelected} from '@/constants/actions/teams'
import {StatusCode} from '@/constants/protocol/zarnith1'
import type {ScreenProps} from '@/constants/routes/route-table'
import type {TeamID} from '@/constants/teams/ids'
import {stringifyPeople} from '@/constants/teams/names'
import {RPCError} from '@/engine/errors'
import {getRouteParamsFromRoute, getVisiblePath} from '@/router-v2/navigation'
import {globalStyles} from '@/styles'
import {carryOut} from '@/util/carry-out'
import {useDispatch, useSelector} from '@/util/container'
import {getPlace} from '@/util/place'
import {useDialogCall} from '@/util/use-dialog-call'
import {useNavigate} from '@/util/use-navigate'
import {useTeamDetails} from '../use-team-details'
import {Marked} from './marked'
import {useKnownTeam} from './use-known-team'
import {useSubteamNames} from './use-subteam-names'

/** Few are in every subteam, and an earlier try may have removed some. */
const isOutAlready = (error: unknown) => error instanceof RPCError && error.code === StatusCode.scnotfound

export const ConfirmKickOut = ({route}: ScreenProps<'teamReallyRemoveMember'>) => {
  const {members, teamID} = route.params
  const dispatch = useDispatch()
  const {close} = useNavigate()
  const team = useTeamDetails(teamID)
  const {isOpen, teamname} = useKnownTeam(teamID)
  const you = useSelector(({config}) => config.username)
  // Empty while the details are missing, so there is no checkbox and only the team itself is
  // affected.
  const subteams = [...(team.details?.subteams ?? [])]
  const subteamNames = useSubteamNames(teamID)
  const [withSubteams, setWithSubteams] = useState(false)
  // Starts all removals at once, one for each pair: 2 members in a team with 3 subteams make 8
  // calls. All of them settle before the first real error is thrown, so none is still running when
  // the dialog shows it. No usernames or no teams make no calls.
  const remove = async (usernames: ReadonlyArray<string>, teamIDs: ReadonlyArray<TeamID>) => {
    const removals = teamIDs.flatMap(id =>
      usernames.map(username => carryOut(dispatch, () => createRemoveMember({teamID: id, username})))
    )
    for (const outcome of await Promise.allSettled(removals))
      if (outcome.status === 'rejected' && !isOutAlready(outcome.reason)) throw outcome.reason
  }
  const kickOut = async () => {
    const {run} = getPlace()
    const below = withSubteams ? subteams : []
    const others = members.filter(username => username !== you)
    await remove(others, [teamID, ...below])
    // Reached only when the others are out, so a failed try keeps the selection.
    dispatch(createTeamSetMemberSelected({clearAll: true, selected: false, teamID, username: ''}))
    if (!members.includes(you)) return
    // Once out of the team, the user could remove nobody else.
    await remove([you], below)
    // Leaves by name, where the removals above go by ID; `remove` is never given the user together
    // with the team itself.
    await run(() => carryOut(dispatch, () => createLeaveTeam({permanent: false, teamname})))
  }
  const {error, submit, waiting} = useDialogCall(kickOut, () => {
    close()
    // A link may have opened the team's page on one of its tabs.
    const params = getVisiblePath()
      .map(shown => getRouteParamsFromRoute(shown, 'team'))
      .find(page => page?.teamID === teamID)
    // Without such a page in the path, closing is enough.
    if (params) dispatch(createNavUpToScreen({name: 'team', params}))
  })
  const label = (
    <Text type="Body">
      {'Also kick them out of all subteams: '}
      <Text type="BodyBold">{subteamNames.join(', ')}</Text>
    </Text>
  )
  return (
    <ConfirmModal
      confirmText="Kick out"
      content={
        team.error ? (
          <LoadFailed error={team.error} what="the subteams" onRetry={team.reload} />
        ) : (
          subteams.length > 0 && (
            <Checkbox
              checked={withSubteams}
              labelComponent={label}
              style={globalStyles.fullWidth}
              onCheck={setWithSubteams}
            />
          )
        )
      }
      description={`They will lose access to all the team chats and folders${isOpen ? '' : ', and they won’t be able to get back unless an admin invites them'}.`}
      error={error}
      header={
        <Marked icon="iconfont-block">
          <AvatarLine layout="horizontal" maxShown={5} size={64} usernames={members} />
        </Marked>
      }
      prompt={`Kick ${stringifyPeople(members)} out of ${teamname}?`}
      waiting={waiting}
      onCancel={close}
      onConfirm={() => submit()}
    />
  )
}
