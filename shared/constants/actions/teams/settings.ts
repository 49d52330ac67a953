import type {AvatarCrop} from '@/constants/protocol/calls/profile'
import type {RetentionPolicy} from '@/constants/teams/retention'
import type {TeamRoleType} from '@/constants/teams/roles'
import type {TeamWelcomeMessage} from '@/constants/teams/state'
import {action} from '@/util/action'
import type {OfTeam} from './of-team'

export const createSetPublicity = action('teams:setPublicity').with<
  OfTeam & {
    /** Those that the user has changed. */
    settings: {
      ignoreAccessRequests?: boolean
      /** With the role of those who join an open team. */
      openTeam?: {joinAs: TeamRoleType; open: boolean}
      /** All members may show the team on their profiles. */
      publicityAnyMember?: boolean
      /** Everybody can see the team. */
      publicityTeam?: boolean
    }
  }
>()
/** Whether the user shows the team on their own profile. */
export const createSetMemberPublicity = action('teams:setMemberPublicity').with<
  OfTeam & {showcase: boolean}
>()

export const createEditTeamDescription = action('teams:editTeamDescription').with<
  OfTeam & {description: string}
>()
export const createUploadTeamAvatar = action('teams:uploadTeamAvatar').with<{
  crop?: AvatarCrop
  filename: string
  sendChatNotification: boolean
  teamname: string
}>()

export const createGetTeamRetentionPolicy = action('teams:getTeamRetentionPolicy').with<OfTeam>()
export const createSaveTeamRetentionPolicy = action('teams:saveTeamRetentionPolicy').with<
  OfTeam & {policy: RetentionPolicy}
>()
export const createSetTeamRetentionPolicy = action('teams:setTeamRetentionPolicy').with<
  OfTeam & {retentionPolicy: RetentionPolicy}
>()

export const createLoadWelcomeMessage = action('teams:loadWelcomeMessage').with<OfTeam>()
export const createLoadedWelcomeMessage = action('teams:loadedWelcomeMessage').with<
  OfTeam & {message: TeamWelcomeMessage}
>()
export const createSetWelcomeMessage = action('teams:setWelcomeMessage').with<
  OfTeam & {message: Pick<TeamWelcomeMessage, 'raw' | 'set'>}
>()
