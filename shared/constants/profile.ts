/** Of the user's own picture and of a team's. */
export const uploadAvatarWaitingKey = 'profile:uploadAvatar'
