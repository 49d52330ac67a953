import {type ReactNode, useEffect, useRef} from 'react'
import type {ScrollView as PlatformScrollView} from 'react-native'
import {globalMargins, styleSheetCreate} from '@/styles'
import {noteNewPage} from '@/util/second-tap'
import {Box} from '../layout/box'
import {Divider} from '../layout/divider'
import {ScrollView} from '../layout/scroll-view'
import {inert, useSettled} from '../presses/use-settled'
import {type FloatingMenuItems, MenuRow} from './menu-row'

export interface MenuLayoutProps {
  /** A choice also closes the menu, before it is carried out. */
  closeOnSelect?: boolean
  closeText?: string
  /** Rows that come later stand above the others, which keep their places. */
  growsUp?: boolean
  /** Stands above the rows, and scrolls with them. */
  header?: ReactNode
  items: FloatingMenuItems
  /** The user wants to leave. The menu stays until its owner hides it. */
  onHidden: () => void
}

export const MenuLayout = ({
  closeOnSelect,
  closeText = 'Close',
  growsUp = false,
  header,
  items,
  onHidden,
}: MenuLayoutProps) => {
  const styles = useStyles()
  const rows = items.filter(item => !!item)
  const [first] = rows
  const isFlush = typeof first === 'object' && first.unWrapped
  const settled = useSettled(rows.length)
  // biome-ignore lint/correctness/useExhaustiveDependencies: Rows that come later are as new to their reader.
  useEffect(noteNewPage, [rows.length])
  const scroller = useRef<PlatformScrollView>(null)
  const standOnEnd = () => scroller.current?.scrollToEnd({animated: false})
  return (
    <Box style={styles.menu}>
      <ScrollView
        ref={scroller}
        alwaysBounceVertical={false}
        style={styles.rows}
        onContentSizeChange={growsUp ? standOnEnd : undefined}
      >
        {header}
        {first === 'Divider' && <Divider style={styles.divider} />}
        <Box role="menu">
          {!isFlush && <Box style={styles.space} />}
          {rows.map((item, index) => {
            // A menu that grows up stands on its last row: what comes above leaves a press on those below alone.
            const key = rows.length - index
            if (item !== 'Divider')
              return (
                <Box key={key} style={(growsUp ? key > settled : rows.length !== settled) && inert}>
                  <MenuRow {...item} onHidden={closeOnSelect ? onHidden : undefined} />
                </Box>
              )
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
