/*
 * Draws the row that feed entries share, and the usernames inside an entry's sentence.
 * `PeopleItem` places up to three parts side by side: the icon, a content column that takes the
 * remaining width, and a corner with the time and the badge. The column stacks the children, then
 * the buttons, then the error, so a failure appears right below what was pressed. Both components
 * keep no state of their own and draw what their props say.
 */
import type {ReactNode} from 'react'
import {Box, Box2, ClickableBox, ConnectedUsernames, ErrorLine, Text} from '@/common-adapters'
import {globalMargins, globalStyles, hairlineWidth, padding, styleSheetCreate} from '@/styles'
import {formatTimeForPeopleItem} from '@/util/format-time'

interface Props {
  badged: boolean
  buttons?: ReactNode
  children: ReactNode
  /** Why what was asked for with its buttons has failed. */
  error?: Error
  /** A single line stands in the middle of its picture. */
  format?: 'multi' | 'single'
  icon?: ReactNode
  /**
   * Turns the whole row into a link; without it the row gets no role either.
   */
  onClick?: () => void
  /**
   * Zero counts as no time. The `!!` where it is used makes that a plain false, because a bare 0
   * would be rendered as text outside a `Text`.
   */
  when?: number
}

/** The frame of every entry in the feed. */
export const PeopleItem = ({
  badged,
  buttons,
  children,
  error,
  format = 'multi',
  icon,
  onClick,
  when,
}: Props) => {
  const styles = useStyles()
  return (
    <ClickableBox
      role={onClick && 'link'}
      style={[styles.item, format === 'single' && styles.single, badged && styles.badged]}
      onClick={onClick}
    >
      {icon && <Box style={styles.icon}>{icon}</Box>}
      <Box style={styles.content}>
        {children}
        {buttons && (
          <Box2 fullWidth direction="horizontal" gap="tiny" style={globalStyles.flexWrap}>
            {buttons}
          </Box2>
        )}
        <ErrorLine error={error} />
      </Box>
      {(!!when || badged) && (
        <Box style={styles.when}>
          {!!when && <Text type="BodyTiny">{formatTimeForPeopleItem(when)}</Text>}
          {badged && <Box style={styles.badge} />}
        </Box>
      )}
    </ClickableBox>
  )
}

/** Names in the sentence of an entry, which may take several lines. */
export const Names = ({
  showAnd,
  usernames,
}: {
  showAnd?: boolean
  usernames: ReadonlyArray<string> | string
}) => (
  <ConnectedUsernames
    colorFollowing
    inlineGrammar
    showAnd={showAnd}
    type="BodyBold"
    usernames={usernames}
    onUsernameClicked="profile"
  />
)

/**
 * In the row's style list `badged` comes after `item`, so its white border of width 1 replaces the
 * hairline.
 */
const useStyles = styleSheetCreate(colors => ({
  badge: {backgroundColor: colors.orange, borderRadius: 4, height: 8, width: 8},
  badged: {backgroundColor: colors.blueLighter2, borderBottomColor: colors.white, borderBottomWidth: 1},
  content: {flex: 1, gap: globalMargins.tiny},
  icon: {alignItems: 'center', width: 48},
  item: {
    ...padding(globalMargins.xsmall, globalMargins.small),
    alignItems: 'flex-start',
    borderBottomColor: colors.black_10,
    borderBottomWidth: hairlineWidth,
    flexDirection: 'row',
    gap: globalMargins.small,
  },
  single: {alignItems: 'center'},
  when: {alignItems: 'center', flexDirection: 'row', gap: 6, minHeight: 22},
}))
