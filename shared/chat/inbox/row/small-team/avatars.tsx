/*
 * Draws the picture at the left of a conversation's row, with a small icon in its corner when the
 * conversation is muted or locked. People get one large picture or two small overlapping ones, a
 * team gets its own, and the same overlay is laid over each form.
 */
import {Avatar, Box, Icon} from '@/common-adapters'
import {styleSheetCreate, useColors} from '@/styles'

interface AvatarsProps {
  isLocked?: boolean
  isMuted?: boolean
  participantOne?: string
  participantTwo?: string
}

/** Whom a conversation is with: one picture, or those of the first two. */
export const Avatars = ({
  isLocked = false,
  isMuted = false,
  participantOne,
  participantTwo,
}: AvatarsProps) => {
  const colors = useColors()
  const styles = useStyles()
  const overlay = <Overlay isLocked={isLocked} isMuted={isMuted} />
  // An empty second name counts as none too. Only this form fades when locked; a pair shows the
  // lock by its icon alone.
  if (!participantTwo)
    return (
      <Avatar opacity={isLocked ? 0.4 : 1} size={48} username={participantOne}>
        {overlay}
      </Avatar>
    )
  // Two pictures of 32 in opposite corners of a box of 48 overlap by 16 each way. The second
  // participant is drawn first, so the first one lies on top, set off by the white border.
  return (
    <Box style={styles.pair}>
      <Avatar skipBackground size={32} style={styles.behind} username={participantTwo} />
      <Avatar
        skipBackground
        borderColor={colors.white}
        size={32}
        style={styles.inFront}
        username={participantOne}
      />
      {overlay}
    </Box>
  )
}

interface TeamAvatarProps {
  isMuted?: boolean
  teamname: string
}

export const TeamAvatar = ({isMuted = false, teamname}: TeamAvatarProps) => (
  <Avatar size={48} teamname={teamname}>
    <Overlay isLocked={false} isMuted={isMuted} />
  </Avatar>
)

const Overlay = ({isLocked, isMuted}: {isLocked: boolean; isMuted: boolean}) => {
  const styles = useStyles()
  if (!isMuted && !isLocked) return null
  // There is room for one icon, so a conversation that is both muted and locked shows the mute.
  return <Icon style={styles.overlay} type={isMuted ? 'icon-shh-26-21' : 'icon-addon-lock-22'} />
}

const useStyles = styleSheetCreate(() => ({
  behind: {left: 0, position: 'absolute', top: 0},
  inFront: {bottom: 0, position: 'absolute', right: 0},
  overlay: {bottom: -1, position: 'absolute', right: -1},
  pair: {height: 48, width: 48},
}))
