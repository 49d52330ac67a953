import type {ReactNode} from 'react'
import {globalMargins, styleSheetCreate} from '@/styles'
import {Box} from '../box'
import {Divider} from '../divider'
import {ScrollView} from '../scroll-view'
import {type FloatingMenuItems, MenuRow} from './menu-row'

export interface MenuLayoutProps {
  /** A choice also closes the menu, before it is carried out. */
  closeOnSelect?: boolean
  closeText?: string
  /** Stands above the rows, and scrolls with them. */
  header?: ReactNode
  items: FloatingMenuItems
  /** The user wants to leave. The menu stays until its owner hides it. */
  onHidden: () => void
}

export const MenuLayout = ({
  closeOnSelect,
  closeText = 'Close',
  header,
  items,
  onHidden,
}: MenuLayoutProps) => {
  const styles = useStyles()
  const rows = items.filter(item => !!item)
  const [first] = rows
  const isFlush = typeof first === 'object' && first.unWrapped
  return (
    <Box style={styles.menu}>
      <ScrollView alwaysBounceVertical={false} style={styles.rows}>
        {header}
        {first === 'Divider' && <Divider style={styles.divider} />}
        <Box role="menu">
          {!isFlush && <Box style={styles.space} />}
          {rows.map((item, index) => {
            // The menu stands on its last row: what comes above leaves a press on those below alone.
            const key = rows.length - index
            if (item !== 'Divider')
              return <MenuRow key={key} {...item} onHidden={closeOnSelect ? onHidden : undefined} />
            const isBetween = index > 0 && key > 1
            return isBetween && <Divider key={key} style={styles.divider} />
          })}
        </Box>
      </ScrollView>
      <Divider style={styles.divider} />
      <MenuRow centered title={closeText} onClick={onHidden} />
    </Box>
  )
}

const useStyles = styleSheetCreate(colors => ({
  divider: {flexGrow: 0, flexShrink: 0},
  menu: {backgroundColor: colors.white, flexShrink: 1},
  rows: {flexGrow: 0},
  space: {height: globalMargins.tiny},
}))
