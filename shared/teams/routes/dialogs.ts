/*
 * Binds the modals that edit, rename, join, leave or delete a team, and the warnings about open
 * teams and retention, to their components. The team menu reaches two of them by name,
 * teamReallyLeaveTeam and teamDeleteTeam, so those keys must match the strings it opens.
 */
import type {RouteTable} from '@/constants/routes/route-table'
import type {TeamDialogModals} from '@/constants/routes/teams'
import {DeleteTeam} from '../dialogs/delete-team'
import {ConfirmKickOut} from '../dialogs/kick-out'
import {ReallyLeaveTeam} from '../dialogs/leave-team'
import {EditTeamDescription} from '../edit/description'
import {RenameTeam} from '../edit/rename'
import {TeamInfo} from '../edit/team-info'
import {EditTeamWelcomeMessage} from '../edit/welcome-message'
import {JoinFromInvite} from '../join/join-from-invite'
import {JoinTeam} from '../join/join-team'
import {OpenTeamWarning} from '../warnings/open-team'
import {RetentionWarning} from '../warnings/retention'

/**
 * teamReallyRemoveMember takes people out of the team. Its counterpart for a single channel,
 * teamReallyRemoveChannelMember, sits in the channels table.
 */
export const dialogsRoutes: RouteTable<TeamDialogModals> = {
  openTeamWarning: {getScreen: () => OpenTeamWarning},
  retentionWarning: {getScreen: () => RetentionWarning},
  teamDeleteTeam: {getScreen: () => DeleteTeam},
  teamEditTeamDescription: {getScreen: () => EditTeamDescription},
  teamEditTeamInfo: {getScreen: () => TeamInfo},
  teamEditWelcomeMessage: {getScreen: () => EditTeamWelcomeMessage},
  teamInviteLinkJoin: {getScreen: () => JoinFromInvite},
  teamJoinTeamDialog: {getScreen: () => JoinTeam},
  teamReallyLeaveTeam: {getScreen: () => ReallyLeaveTeam},
  teamReallyRemoveMember: {getScreen: () => ConfirmKickOut},
  teamRename: {getScreen: () => RenameTeam},
}
