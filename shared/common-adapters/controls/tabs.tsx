/*
 * Draws a row of tabs that share its width, each with a label or icon, an optional badge and an
 * underline. The selection belongs to the owner: a press calls `onSelect` with the tab's title,
 * and the tab whose title equals `selectedTab` is marked. The title type runs through `tabs`,
 * `selectedTab` and `onSelect`, so the compiler catches a title that isn't among them.
 */
import type {StyleProp, ViewStyle} from 'react-native'
import {globalMargins, globalStyles, styleSheetCreate, useColors} from '@/styles'
import {capitalize} from '@/util/words'
import {Icon, type IconType} from '../icon'
import {Badge, badgeHint} from '../labels/badge'
import {Box, Box2} from '../layout/box'
import {ProgressIndicator} from '../loading/progress-indicator'
import {ClickableBox} from '../presses/clickable-box'
import {Text} from '../text/text'

interface Tab<Title extends string> {
  /**
   * Zero draws no badge, just as a missing number does.
   */
  badgeNumber?: number
  /** Stands in for the label. */
  icon?: IconType
  /** The label, if it isn't the title with a capital letter. */
  text?: string
  /**
   * Identifies the tab: it is the React key and what `selectedTab` is compared with, so it must be
   * unique within the row.
   */
  title: Title
}

interface TabsProps<Title extends string> {
  clickableBoxStyle?: StyleProp<ViewStyle>
  /**
   * Also called for a press on the tab that is already selected.
   */
  onSelect: (title: Title) => void
  /**
   * Without a match no tab is marked, and the row still works.
   */
  selectedTab?: Title
  /**
   * The spinner stands after the last tab and takes its room from the same row.
   */
  showProgressIndicator?: boolean
  style?: StyleProp<ViewStyle>
  tabStyle?: StyleProp<ViewStyle>
  tabs: ReadonlyArray<Tab<Title>>
}

/**
 * The height of the whole row, its border included. Of 48, the border takes 1 and the underline 2,
 * which leaves 45 for a tab's body.
 */
export const tabsHeight = 48

export const Tabs = <Title extends string>({
  clickableBoxStyle,
  onSelect,
  selectedTab,
  showProgressIndicator,
  style,
  tabStyle,
  tabs,
}: TabsProps<Title>) => {
  const colors = useColors()
  const styles = useStyles()
  return (
    <Box role="tablist" style={[styles.row, style]}>
      {tabs.map(({badgeNumber, icon, text, title}) => {
        // Sets the colour of icon, label and underline. The underline keeps its height of 2 in
        // every tab and merely gains a colour, so nothing shifts when the selection changes.
        const isSelected = title === selectedTab
        // Needed with an icon too, since it is then the tab's name for screen readers.
        const label = text ?? capitalize(title)
        return (
          <ClickableBox
            key={title}
            accessibilityHint={badgeHint(badgeNumber)}
            aria-label={label}
            aria-selected={isSelected}
            role="tab"
            style={[styles.tab, clickableBoxStyle]}
            onClick={() => onSelect(title)}
          >
            <Box2 centerChildren direction="horizontal" gap="xtiny" style={[styles.body, tabStyle]}>
              {icon ? (
                <Icon color={isSelected ? colors.black : undefined} type={icon} />
              ) : (
                <Text lineClamp={1} style={isSelected && {color: colors.black}} type="BodySmallSemibold">
                  {label}
                </Text>
              )}
              {!!badgeNumber && <Badge badgeNumber={badgeNumber} />}
            </Box2>
            <Box style={[styles.underline, isSelected && {backgroundColor: colors.blue}]} />
          </ClickableBox>
        )
      })}
      {showProgressIndicator && <ProgressIndicator style={globalStyles.flexBoxCenter} />}
    </Box>
  )
}

const useStyles = styleSheetCreate(colors => ({
  body: {flexGrow: 1, paddingHorizontal: globalMargins.xtiny},
  row: {borderBottomColor: colors.black_10, borderBottomWidth: 1, flexDirection: 'row', height: tabsHeight},
  // The tabs share the room that their labels leave, so that a narrow phone has enough for four.
  tab: {flexGrow: 1, flexShrink: 1},
  underline: {height: 2},
}))
