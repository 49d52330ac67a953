/*
 * Chooses between the two upload pages: a team ID in the route's params means the team's,
 * otherwise the user's.
 */
import type {ScreenProps} from '@/constants/routes/route-table'
import {TeamAvatarUpload} from './team'
import {UserAvatarUpload} from './user'

export const AvatarUploadWrapper = ({route: {params}}: ScreenProps<'profileEditAvatar'>) =>
  params?.teamID ? (
    <TeamAvatarUpload {...params} teamID={params.teamID} />
  ) : (
    <UserAvatarUpload image={params?.image} />
  )
