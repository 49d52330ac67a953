import type {TeamsModals, TeamsScreens} from '@/constants/routes/teams'
import {retentionPolicies} from '@/constants/teams/retention'
import type {Samples} from './samples'

export const teams: Samples<TeamsModals & TeamsScreens> = ({channel, team}) => ({
  contactRestricted: {source: 'teamAddSomeFailed', usernames: ['bob']},
  openTeamWarning: {isOpenTeam: true, onConfirm: () => {}, teamname: 'lantern'},
  retentionWarning: {entityType: 'channel', policy: retentionPolicies.policyInherit},
  team,
  teamAddEmoji: channel,
  teamAddEmojiAlias: channel,
  teamAddToChannels: team,
  teamChannel: channel,
  teamCreateChannels: team,
  teamDeleteChannel: channel,
  teamDeleteTeam: team,
  teamEditChannel: {...channel, channelname: 'design', description: ''},
  teamEditTeamDescription: team,
  teamEditTeamInfo: team,
  teamEditWelcomeMessage: team,
  teamExternalTeam: {teamname: 'nightwalkers'},
  teamInviteByContact: team,
  teamInviteByEmail: team,
  teamInviteHistory: team,
  teamInviteLinksGenerate: team,
  teamMember: {...team, username: 'bob'},
  teamReallyLeaveTeam: team,
  teamReallyRemoveChannelMember: {...channel, members: ['bob']},
  teamReallyRemoveMember: {...team, members: ['bob']},
  teamRename: {teamname: 'lantern.maps'},
  teamsTeamBuilder: {...team, namespace: 'teams', title: ''},
})
