import {createContext, use} from 'react'
import {Box} from '../box'
import {Overlay} from '../overlay'
import {useSafeAreaInsets} from '../safe-area'
import {MenuLayout, type MenuLayoutProps} from './menu-layout'

export type {FloatingMenuItem, FloatingMenuItems} from './menu-row'

/** True around a menu that is the whole content of a modal screen: it then draws no sheet of its own. */
export const FloatingModalContext = createContext(false)

interface FloatingMenuProps extends MenuLayoutProps {
  visible?: boolean
}

/** A list of actions at the bottom of the window. */
export const FloatingMenu = ({visible = false, ...menu}: FloatingMenuProps) => {
  const {bottom} = useSafeAreaInsets()
  if (use(FloatingModalContext)) return <MenuLayout {...menu} />
  return (
    <Overlay visible={visible} onHidden={menu.onHidden}>
      <MenuLayout {...menu} />
      <Box style={{height: bottom}} />
    </Overlay>
  )
}
