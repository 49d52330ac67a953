/*
 * Draws an avatar from plain props, without access to the store. Layers are stacked in a pressable
 * square: ring, background, blocked sign, picture, follow badge, edit badge and children, with
 * later ones covering earlier ones. The size selects the corner radius and the place of the badge,
 * and also whether the touch area is widened.
 */
import type {ReactNode} from 'react'
import type {ImageSourcePropType, StyleProp, ViewStyle} from 'react-native'
import {globalMargins, styleSheetCreate} from '@/styles'
import {Icon} from '../icon'
import {Box} from '../layout/box'
import {NativeImage} from '../media/native-image'
import {ClickableBox} from '../presses/clickable-box'
import {touchSlop} from '../presses/touch-slop'

/**
 * The value becomes part of an icon name, so a new one needs an icon in the sizes 21 and 28.
 */
export type FollowBadge = 'follow-me' | 'following' | 'mutual-follow'

export interface AvatarViewProps {
  /**
   * Puts an icon under the picture, which is faded to 0.1 so that the icon shows through.
   */
  blocked?: boolean
  /** A ring in this colour keeps the picture apart from what it overlaps. */
  borderColor?: string
  /** Drawn on top. */
  children?: ReactNode
  /** Draws the edit badge. */
  editable?: boolean
  /**
   * Made for the sizes 48, 64, 96 and 128; for others `followLefts` has no entry and the badge
   * sits at the right edge.
   */
  followBadge?: FollowBadge
  isTeam: boolean
  name?: string
  onClick?: () => void
  /**
   * 0 counts as not given: it falls back to 0.1 for a blocked user and to 1 otherwise.
   */
  opacity?: number
  size: number
  skipBackground?: boolean
  /**
   * Null draws no picture, but the background stays unless it is skipped.
   */
  source: ImageSourcePropType | null
  style?: StyleProp<ViewStyle>
}

/** People are round, teams are squares with round corners. */
const teamRadii: Partial<Record<number, number>> = {16: 4, 32: 5, 48: 6, 64: 8, 96: 10, 128: 12}

const followLefts: Partial<Record<number, number>> = {48: 30, 64: 44, 96: 65, 128: 88}

/**
 * Sets both how far the ring reaches out and how much its radius grows, which keeps the corners
 * parallel. A team of size 64 has radius 8, and its ring is 68 wide with radius 10.
 */
const ringWidth = 2

export const AvatarView = ({
  blocked,
  borderColor,
  children,
  editable,
  followBadge,
  isTeam,
  name,
  onClick,
  opacity,
  size,
  skipBackground,
  source,
  style,
}: AvatarViewProps) => {
  const styles = useStyles()
  // A team in a size that the table lacks falls through to half the size and is drawn round, as a
  // person is: 40 gives 20.
  const borderRadius = (isTeam && teamRadii[size]) || size / 2
  const square = {height: size, width: size}
  // Without `onClick` there is neither a role nor a label. Below a size of 40 the touch area
  // reaches beyond the picture.
  return (
    <ClickableBox
      // The name stands beside the picture, and is read there.
      {...(onClick && {
        'aria-label': editable ? 'Edit picture' : `Open ${name ?? 'picture'}`,
        role: 'button',
      })}
      feedback={false}
      hitSlop={size < 40 ? touchSlop(size, size) : undefined}
      style={[square, style]}
      onClick={onClick}
    >
      {borderColor && (
        <Box style={[styles.ring, {backgroundColor: borderColor, borderRadius: borderRadius + ringWidth}]} />
      )}
      {!skipBackground && <Box style={[styles.background, {borderRadius}]} />}
      {blocked && <Icon style={[square, styles.picture, {borderRadius}]} type="icon-poop-96" />}
      {source && (
        <NativeImage
          source={source}
          style={[square, styles.picture, {borderRadius, opacity: opacity || (blocked ? 0.1 : 1)}]}
        />
      )}
      {followBadge && (
        <Icon
          style={[styles.follow, {left: followLefts[size]}]}
          type={`icon-${followBadge}-${size === 128 ? 28 : 21}`}
        />
      )}
      {editable && <Icon style={isTeam ? styles.editTeam : styles.edit} type="iconfont-edit" />}
      {children}
    </ClickableBox>
  )
}

/**
 * Layers are positioned absolutely, so they overlap instead of pushing each other aside. The
 * negative offsets let the ring and a team's edit badge stick out of the square.
 */
const useStyles = styleSheetCreate(colors => ({
  // Smaller than the picture, so that it doesn't shine through at the edge.
  background: {
    backgroundColor: colors.white,
    bottom: 1,
    left: 1,
    position: 'absolute',
    right: 1,
    top: 1,
  },
  edit: {bottom: 0, position: 'absolute', right: 0},
  editTeam: {
    backgroundColor: colors.blue,
    borderColor: colors.white,
    borderRadius: 100,
    borderWidth: 2,
    bottom: -6,
    color: colors.whiteOrWhite,
    lineHeight: 20,
    padding: globalMargins.xtiny,
    position: 'absolute',
    right: -6,
  },
  follow: {bottom: 0, position: 'absolute', right: 0},
  picture: {left: 0, position: 'absolute', top: 0},
  ring: {
    bottom: -ringWidth,
    left: -ringWidth,
    position: 'absolute',
    right: -ringWidth,
    top: -ringWidth,
  },
}))
