/*
 * Shows a MenuLayout in an Overlay and hands both the same onHidden; the owner answers it by
 * changing `visible`.
 */
import {Box} from '../layout/box'
import {useSafeAreaInsets} from '../layout/safe-area'
import {Overlay} from '../popups/overlay'
import {MenuLayout, type MenuLayoutProps} from './menu-layout'

export type {FloatingMenuItem, FloatingMenuItems} from './menu-row'

interface FloatingMenuProps extends MenuLayoutProps {
  visible?: boolean
}

/** A list of actions at the bottom of the window. */
export const FloatingMenu = ({visible = false, ...menu}: FloatingMenuProps) => {
  // An empty box of this height keeps the closing row clear of the window's lower inset.
  const {bottom} = useSafeAreaInsets()
  return (
    <Overlay visible={visible} onHidden={menu.onHidden}>
      <MenuLayout {...menu} />
      <Box style={{height: bottom}} />
    </Overlay>
  )
}
