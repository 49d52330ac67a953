import {memo, use} from 'react'
import {shallowEqual} from 'react-redux'
import {createShowUserProfile} from '@/constants/actions/profile'
import type {ConfigState} from '@/constants/config'
import {getIsBroken, isBlocked, type UsersState} from '@/constants/users'
import {DarkModeContext} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import {AvatarView, type AvatarViewProps, type FollowBadge} from './avatar-view'
import {ownPicture, placeholder, serverPicture} from './picture'

interface AvatarProps
  extends Pick<
    AvatarViewProps,
    'borderColor' | 'children' | 'editable' | 'opacity' | 'size' | 'skipBackground' | 'style'
  > {
  /** An address or a file to show instead of the picture that the service has. */
  imageOverrideUrl?: string
  /** A team's picture, even while the team has no name. */
  isTeam?: boolean
  lighterPlaceholders?: boolean
  onClick?: (() => void) | 'profile'
  /** Goes before `onClick`, also beside the edit badge. */
  onEditAvatarClick?: () => void
  showFollowingStatus?: boolean
  teamname?: string
  username?: string
}

/** The picture of a user or a team. */
export const ConnectedAvatar = memo(
  ({
    imageOverrideUrl,
    isTeam: isNamelessTeam,
    lighterPlaceholders,
    onClick,
    onEditAvatarClick,
    showFollowingStatus,
    teamname,
    username,
    ...look
  }: AvatarProps) => {
    const dispatch = useDispatch()
    const isDark = use(DarkModeContext)
    const isTeam = isNamelessTeam || !!teamname
    const name = isTeam ? teamname : username
    // Single values, so that news about others doesn't draw this one again.
    const {badge, blocked, ...server} = useSelector(
      state => ({
        address: state.config.httpSrvAddress,
        badge: showFollowingStatus && username ? followBadge(state.config, state.users, username) : undefined,
        blocked: !isTeam && !!username && isBlocked(state, username),
        count: state.config.avatarRefreshCounter.get(name ?? '') ?? 0,
        token: state.config.httpSrvToken,
      }),
      shallowEqual
    )
    const {size} = look
    const showProfile = username ? () => dispatch(createShowUserProfile({username})) : undefined
    return (
      <AvatarView
        {...look}
        blocked={blocked}
        followBadge={badge}
        isTeam={isTeam}
        name={name}
        source={
          imageOverrideUrl
            ? ownPicture(imageOverrideUrl)
            : server.address && name
              ? serverPicture({...server, isDark, isTeam, name, size})
              : placeholder(isTeam ? 'team' : lighterPlaceholders ? 'lighter' : 'user', size)
        }
        onClick={onEditAvatarClick ?? (onClick === 'profile' ? showProfile : onClick)}
      />
    )
  }
)

const followBadge = (
  {followers, following}: ConfigState,
  {infoMap}: UsersState,
  username: string
): FollowBadge | undefined => {
  const followsYou = followers.has(username)
  if (!following.has(username)) return followsYou ? 'follow-me' : undefined
  // Green would vouch for proofs that are broken.
  if (getIsBroken(infoMap, username)) return undefined
  return followsYou ? 'mutual-follow' : 'following'
}
