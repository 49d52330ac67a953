import type {ReactNode} from 'react'
import type {StyleProp, TextStyle, ViewStyle} from 'react-native'
import {globalMargins, globalStyles, styleSheetCreate} from '@/styles'
import {ConnectedAvatar as Avatar} from '../../avatar'
import {Icon, type IconType} from '../../icon'
import {Box2} from '../../layout/box'
import {ClickableBox} from '../../presses/clickable-box'
import {Text} from '../../text/text'
import type {TextType} from '../../text/text-types'
import {ConnectedUsernames} from '../usernames'

interface Layout {
  metaOne: TextType
  name: TextType
  picture: number
  title: TextType
}

/** The picture stands above the name. */
const stacked = {
  big: {metaOne: 'BodySemibold', name: 'HeaderBig', picture: 96, title: 'HeaderBig'},
  default: {metaOne: 'BodySemibold', name: 'BodyBold', picture: 64, title: 'BodyBold'},
  huge: {metaOne: 'BodySemibold', name: 'HeaderBig', picture: 128, title: 'HeaderBig'},
  small: {metaOne: 'BodySmall', name: 'BodyBold', picture: 48, title: 'BodyBold'},
  smaller: {metaOne: 'BodySmall', name: 'BodyTinyBold', picture: 48, title: 'BodyTinyBold'},
} satisfies Record<string, Layout>

export interface NameWithIconProps {
  avatarImageOverride?: string
  avatarSize?: number
  avatarStyle?: StyleProp<ViewStyle>
  /** What a bot calls itself. */
  botAlias?: string
  /** Whether a press on the name does the same as one beside it. Else it opens the profile. */
  clickType?: 'onClick' | 'profile'
  colorBroken?: boolean
  colorFollowing?: boolean
  containerStyle?: StyleProp<ViewStyle>
  editableIcon?: boolean
  hideFollowingOverlay?: boolean
  horizontal?: boolean
  /** In place of the avatar. */
  icon?: IconType
  iconBoxStyle?: StyleProp<ViewStyle>
  metaOne?: ReactNode
  metaStyle?: StyleProp<ViewStyle>
  metaTwo?: ReactNode
  notFollowingColorOverride?: string
  onClick?: (username?: string) => void
  onEditIcon?: () => void
  selectable?: boolean
  size?: keyof typeof stacked
  /** The user or the team, not both. */
  teamname?: string
  /** In place of the name. */
  title?: ReactNode
  titleStyle?: StyleProp<TextStyle>
  username?: string
  withProfileCardPopup?: boolean
}

/** A user, a team or a thing by its picture, its name and up to two details. */
export const NameWithIcon = ({containerStyle, onClick, ...props}: NameWithIconProps) => {
  const {horizontal = false, metaOne, metaStyle, metaTwo, size = 'default', username} = props
  const styles = useStyles()
  const isBigRow = horizontal && size === 'big'
  const layout: Layout = horizontal
    ? {metaOne: 'BodySmall', name: 'BodyBold', picture: isBigRow ? 64 : 48, title: 'BodySemibold'}
    : stacked[size]
  const details = (
    <>
      {metaOne && <Line type={layout.metaOne}>{metaOne}</Line>}
      {horizontal && metaOne && metaTwo && <Text type="BodySmall">&nbsp;·&nbsp;</Text>}
      {metaTwo && <Line type="BodySmall">{metaTwo}</Line>}
    </>
  )
  return (
    <ClickableBox
      role={onClick && 'link'}
      style={[horizontal ? styles.row : styles.column, isBigRow && globalStyles.fullWidth, containerStyle]}
      onClick={onClick && (() => onClick(username))}
    >
      <Picture {...props} size={layout.picture} />
      <Box2 direction="vertical" style={[horizontal ? styles.wordsBeside : styles.wordsBelow, metaStyle]}>
        {props.botAlias && (
          <Text lineClamp={1} type="Header">
            {props.botAlias}
          </Text>
        )}
        <Name {...props} layout={layout} onClick={onClick} />
        {horizontal ? <Box2 direction="horizontal">{details}</Box2> : details}
      </Box2>
    </ClickableBox>
  )
}

/** A text takes one line; anything else is drawn as it is. */
const Line = ({
  children,
  style,
  type,
}: {
  children: ReactNode
  style?: StyleProp<TextStyle>
  type: TextType
}) =>
  typeof children === 'string' ? (
    <Text lineClamp={1} style={style} type={type}>
      {children}
    </Text>
  ) : (
    children
  )

const Picture = ({
  avatarImageOverride,
  avatarSize,
  avatarStyle,
  editableIcon,
  hideFollowingOverlay,
  horizontal,
  icon,
  iconBoxStyle,
  onEditIcon,
  size,
  teamname,
  username,
}: Omit<NameWithIconProps, 'size'> & {size: number}) => {
  if (icon)
    return (
      <Box2 centerChildren direction="vertical" style={[{height: size, width: size}, iconBoxStyle]}>
        <Icon fontSize={horizontal ? 48 : size} type={icon} />
      </Box2>
    )
  if (!username && !teamname) return null
  return (
    <Avatar
      editable={editableIcon}
      imageOverrideUrl={avatarImageOverride}
      showFollowingStatus={!horizontal && !hideFollowingOverlay}
      size={avatarSize ?? size}
      style={avatarStyle}
      teamname={teamname}
      username={username}
      onEditAvatarClick={editableIcon ? onEditIcon : undefined}
    />
  )
}

const Name = ({
  clickType,
  colorBroken,
  colorFollowing,
  horizontal,
  layout,
  notFollowingColorOverride,
  onClick,
  selectable,
  title,
  titleStyle,
  username,
  withProfileCardPopup,
}: NameWithIconProps & {layout: Layout}) => {
  if (title)
    return (
      <Line style={!horizontal && titleStyle} type={layout.title}>
        {title}
      </Line>
    )
  return (
    username && (
      <ConnectedUsernames
        colorBroken={colorBroken}
        colorFollowing={colorFollowing}
        colorYou={notFollowingColorOverride ?? true}
        inline={!horizontal}
        notFollowingColorOverride={notFollowingColorOverride}
        selectable={selectable}
        type={layout.name}
        usernames={username}
        withProfileCardPopup={withProfileCardPopup}
        onUsernameClicked={clickType === 'onClick' ? onClick : 'profile'}
      />
    )
  )
}

const useStyles = styleSheetCreate(() => ({
  column: {alignItems: 'center'},
  row: {alignItems: 'center', flexDirection: 'row'},
  wordsBelow: {alignItems: 'center', maxWidth: '100%', paddingTop: globalMargins.tiny},
  wordsBeside: {flexShrink: 1, marginLeft: globalMargins.small},
}))
