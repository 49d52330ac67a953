import type {ReactNode} from 'react'
import type {StyleProp, ViewStyle} from 'react-native'
import {globalMargins, styleSheetCreate} from '@/styles'
import {Box, Box2} from '../layout/box'
import {Divider} from '../layout/divider'
import {ClickableBox} from '../presses/clickable-box'

interface ListItem2Props {
  /** Stands at the right end. */
  action?: ReactNode
  body: ReactNode
  /** Of the body and the action. Its `marginLeft` is where they begin. */
  containerStyleOverride?: StyleProp<ViewStyle>
  /** The first row of a list has no line above it. */
  firstItem: boolean
  /** The line above begins at the left edge, not where the body does. */
  fullDivider?: boolean
  /** In place of the height that goes with the type. */
  height?: number
  icon?: ReactNode
  /** In place of the icon's own column. */
  iconStyleOverride?: StyleProp<ViewStyle>
  innerStyle?: StyleProp<ViewStyle>
  onClick?: () => void
  /** Stands left of the icon, like a check mark. */
  statusIcon?: ReactNode
  style?: StyleProp<ViewStyle>
  type: ListItem2Size
}

type ListItem2Size = 'Large' | 'Small'

export const smallListItem2Height = 56
export const largeListItem2Height = 64

const heightOf = (type: ListItem2Size) => (type === 'Large' ? largeListItem2Height : smallListItem2Height)

const statusWidth = 48
/** The status icon has air around it, so the icon begins before its column ends. */
const iconStart = statusWidth - 10
const iconWidths = {Large: 72, Small: 64}

/** The row that most lists are made of. */
export const ListItem2 = ({
  action,
  body,
  containerStyleOverride,
  firstItem,
  fullDivider,
  height,
  icon,
  iconStyleOverride,
  innerStyle,
  onClick,
  statusIcon,
  style,
  type,
}: ListItem2Props) => {
  const styles = useStyles()
  const minHeight = height ?? heightOf(type)
  const left = statusIcon ? iconStart : 0
  const marginLeft = left + (icon ? iconWidths[type] : 0) || globalMargins.tiny
  const divider = !firstItem && <Divider style={styles.divider} />
  return (
    <ClickableBox
      role={onClick && (action ? 'link' : 'button')}
      style={[styles.outer, {minHeight}, style]}
      onClick={onClick}
    >
      <Box2 fullWidth direction="horizontal" style={[{minHeight}, innerStyle]}>
        {fullDivider && divider}
        {statusIcon && (
          <Box style={[styles.column, {minHeight: heightOf(type), width: statusWidth}]}>{statusIcon}</Box>
        )}
        {icon && (
          <Box
            style={
              iconStyleOverride ?? [styles.column, {left, minHeight: heightOf(type), width: iconWidths[type]}]
            }
          >
            {icon}
          </Box>
        )}
        <Box2
          direction="horizontal"
          style={[styles.content, {marginLeft, minHeight}, containerStyleOverride]}
        >
          {!fullDivider && divider}
          <Box style={styles.body}>{body}</Box>
          <Box style={[styles.action, {minHeight}]}>{action}</Box>
        </Box2>
      </Box2>
    </ClickableBox>
  )
}

const useStyles = styleSheetCreate(() => ({
  action: {
    alignSelf: 'flex-start',
    flexShrink: 0,
    justifyContent: 'center',
    marginRight: globalMargins.tiny,
  },
  body: {alignItems: 'flex-start', flex: 1},
  column: {alignItems: 'center', justifyContent: 'center', left: 0, position: 'absolute', top: 0},
  content: {flex: 1},
  divider: {left: 0, position: 'absolute', right: 0, top: 0},
  outer: {flexShrink: 0, width: '100%'},
}))
