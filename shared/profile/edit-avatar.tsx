/*
 * Chooses the page for an avatar by the route's params: a team ID leads to the team's upload,
 * anything else to the router's coming screen.
 */
import type {ScreenProps} from '@/constants/routes/route-table'
import {comingScreen} from '@/router-v2/coming-screen'
import {TeamAvatarUpload} from '@/teams/edit/avatar'

export const AvatarUploadWrapper = (props: ScreenProps<'profileEditAvatar'>) => {
  const {params} = props.route
  const Coming = comingScreen.getScreen()
  return params?.teamID ? <TeamAvatarUpload {...params} teamID={params.teamID} /> : <Coming {...props} />
}
