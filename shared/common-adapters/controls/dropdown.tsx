/*
 * Joins a `DropdownButton` to a popup with one pressable row for each item. A press on the button
 * toggles the popup; a press on a row reports the item, then hides the popup. The choice isn't
 * remembered here: the button goes on showing the old one until the owner passes a new `selected`.
 */
import {type ReactElement, type ReactNode, useEffect} from 'react'
import {type StyleProp, useWindowDimensions, type ViewStyle} from 'react-native'
import {globalMargins, styleSheetCreate} from '@/styles'
import {noteNewPage} from '@/util/second-tap'
import {Box} from '../layout/box'
import {useSafeAreaInsets} from '../layout/safe-area'
import {ScrollView} from '../layout/scroll-view'
import {Overlay} from '../popups/overlay'
import {usePopup} from '../popups/use-popup'
import {ClickableBox} from '../presses/clickable-box'
import {DropdownButton} from './dropdown-button'

interface DropdownProps {
  disabled?: boolean
  itemBoxStyle?: StyleProp<ViewStyle>
  /** Told apart by their keys. */
  items: ReadonlyArray<ReactElement>
  /**
   * Also called when the chosen item is the one already shown, since nothing is compared.
   */
  onChanged?: (item: ReactElement) => void
  /**
   * Gets the position in `items`, counted from zero: the third row gives 2. It is called right
   * after `onChanged`, and an owner may pass either or both.
   */
  onChangedIdx?: (index: number) => void
  selected?: ReactNode
  selectedBoxStyle?: StyleProp<ViewStyle>
  style?: StyleProp<ViewStyle>
}

/** Shows `selected`, and offers the items to choose from. */
export const Dropdown = ({
  disabled,
  itemBoxStyle,
  items,
  onChanged,
  onChangedIdx,
  selected,
  selectedBoxStyle,
  style,
}: DropdownProps) => {
  const styles = useStyles()
  const {popup, toggleShowingPopup} = usePopup(({hide}) => (
    <Overlay onHidden={hide}>
      <Choices>
        {items.map((item, index) => (
          <ClickableBox
            key={item.key}
            role="menuitem"
            style={[styles.item, itemBoxStyle]}
            onClick={() => {
              onChanged?.(item)
              onChangedIdx?.(index)
              hide()
            }}
          >
            {item}
          </ClickableBox>
        ))}
      </Choices>
    </Overlay>
  ))
  return (
    <Box style={[styles.frame, style]}>
      <DropdownButton
        disabled={disabled}
        selected={selected}
        selectedBoxStyle={selectedBoxStyle}
        toggleOpen={toggleShowingPopup}
      />
      {popup}
    </Box>
  )
}

/** At most the lower half of the window. */
const Choices = ({children}: {children: ReactNode}) => {
  // Follows the window when its size changes: a height of 800 allows 400 for the list, and more
  // items than fit are reached by scrolling.
  const {height} = useWindowDimensions()
  // The inset is padding inside the scrolled content, not around the list, so the last row can be
  // scrolled clear of the screen's bottom edge.
  const {bottom} = useSafeAreaInsets()
  // The empty list makes this run once each time the choices mount, not at each redraw. `Choices`
  // is a component of its own, so this is tied to the popup's content and not to the button.
  useEffect(noteNewPage, [])
  return (
    <ScrollView contentContainerStyle={{paddingBottom: bottom}} style={{maxHeight: height / 2}}>
      {children}
    </ScrollView>
  )
}

const useStyles = styleSheetCreate(colors => ({
  frame: {width: '100%'},
  item: {
    borderBottomColor: colors.black_10,
    borderBottomWidth: 1,
    justifyContent: 'center',
    minHeight: 48,
    paddingHorizontal: globalMargins.small,
  },
}))
