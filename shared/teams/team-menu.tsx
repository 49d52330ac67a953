/*
 * Shows the menu of actions for one team under a header with its name, size and the user's role.
 * The role and the permissions are read from the store by teamID and decide which entries appear;
 * an entry that does not apply leaves false in the items. Choosing one either dispatches an action
 * or opens a modal.
 */
import {ConnectedNameWithIcon, FloatingMenu} from '@/common-adapters'
import {createStartAddMembersWizard} from '@/constants/actions/teams'
import type {OfTeam} from '@/constants/actions/teams/of-team'
import {makeActionForOpenPathInFilesTab} from '@/constants/fs/open-path'
import {getCanPerformByID} from '@/constants/teams/permissions'
import {getTeamMeta} from '@/constants/teams/selectors'
import {globalMargins} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import {useNavigate} from '@/util/use-navigate'
import {describeMemberCount} from '@/util/words'
import {RoleLabel} from './common/role-label'

/**
 * The menu is visible for as long as it is rendered, so the parent has to stop rendering it when
 * onHidden runs.
 */
export const TeamMenu = ({onHidden, teamID}: OfTeam & {onHidden: () => void}) => {
  const dispatch = useDispatch()
  const {open} = useNavigate()
  const {memberCount, role, teamname} = useSelector(state => getTeamMeta(state, teamID))
  const can = useSelector(state => getCanPerformByID(state, teamID))
  // Leaving depends on the role and deleting on a permission. Someone who may delete the team
  // without being in it sees "Delete team" but not "Leave team", and the divider above them
  // appears if either does.
  const isMember = role !== 'none'
  return (
    <FloatingMenu
      closeOnSelect
      visible
      header={
        <ConnectedNameWithIcon
          containerStyle={{padding: globalMargins.small}}
          metaOne={describeMemberCount(memberCount)}
          metaTwo={<RoleLabel teamRole={role} />}
          teamname={teamname}
          title={teamname}
        />
      }
      items={[
        'Divider',
        can.manageMembers && {
          icon: 'iconfont-new',
          // The wizard's routes take no parameters, so the team travels in the action instead.
          onClick: () => dispatch(createStartAddMembersWizard({teamID})),
          title: 'Add/Invite people',
        },
        can.manageMembers && {
          icon: 'iconfont-link',
          onClick: () => open({props: {teamID}, selected: 'teamInviteHistory'}),
          title: 'Invite links',
        },
        !can.joinTeam && {
          icon: 'iconfont-folder-open',
          // The path is built from the team's name, not its id: a team named gardeners gives
          // /zarnith/team/gardeners.
          onClick: () => dispatch(makeActionForOpenPathInFilesTab(`/zarnith/team/${teamname}`)),
          title: 'Open team folder',
        },
        (isMember || can.deleteTeam) && 'Divider',
        isMember && {
          danger: true,
          icon: 'iconfont-team-leave',
          onClick: () => open({props: {teamID}, selected: 'teamReallyLeaveTeam'}),
          title: 'Leave team',
        },
        can.deleteTeam && {
          danger: true,
          icon: 'iconfont-trash',
          onClick: () => open({props: {teamID}, selected: 'teamDeleteTeam'}),
          title: 'Delete team',
        },
      ]}
      onHidden={onHidden}
    />
  )
}
