/*
 * Shows the current sort order of the team list and opens a menu to change it. The choice lives in
 * the store as `teamListSort`: picking an item dispatches it, and the new value comes back through
 * the selector to update both the label and the selected item.
 */
import {ClickableBox, Icon, Text, useMenu} from '@/common-adapters'
import {createSetTeamListFilterSort} from '@/constants/actions/teams'
import {globalMargins, styleSheetCreate} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'

/**
 * `as const` keeps each `sortOrder` a literal type instead of a plain string. The values must
 * match those that the ordering code compares against, such as 'role' and 'activity'.
 */
const orders = [
  {icon: 'iconfont-team', sortOrder: 'role', title: 'Your role'},
  {icon: 'iconfont-campfire', sortOrder: 'activity', title: 'Activity'},
  {icon: 'iconfont-sort-alpha', sortOrder: 'alphabetical', title: 'Alphabetical'},
] as const

export const SortHeader = () => {
  const styles = useStyles()
  const dispatch = useDispatch()
  const chosen = useSelector(({teams}) => teams.teamListSort)
  const label = orders.find(({sortOrder}) => sortOrder === chosen)?.title
  const {popup, toggleShowingPopup} = useMenu(() => ({
    items: orders.map(({icon, sortOrder, title}) => ({
      icon,
      isSelected: sortOrder === chosen,
      // Only the store is changed here; the rows move because the list reads the same field.
      onClick: () => dispatch(createSetTeamListFilterSort({sortOrder})),
      title,
    })),
  }))
  return (
    <>
      <ClickableBox
        aria-label={`Sorted by: ${label}`}
        role="button"
        style={styles.line}
        onClick={toggleShowingPopup}
      >
        <Icon sizeType="Small" type="iconfont-arrow-full-down" />
        <Text type="BodySmallSemibold">{label}</Text>
      </ClickableBox>
      {popup}
    </>
  )
}

const useStyles = styleSheetCreate(colors => ({
  line: {
    alignItems: 'center',
    backgroundColor: colors.blueGrey,
    flexDirection: 'row',
    gap: globalMargins.tiny,
    height: 44,
    paddingHorizontal: globalMargins.small,
  },
}))
