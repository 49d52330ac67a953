import {ScrollView, StyleSheet} from 'react-native'
import {globalMargins} from '@/styles'
import {Box2} from '../box'
import {ClickableBox} from '../clickable-box'
import {Divider} from '../divider'
import {Overlay} from '../overlay'
import {Text} from '../text'

export interface FloatingMenuItem {
  onClick?: () => void
  title?: string
}

interface Props {
  closeOnSelect?: boolean
  items: ReadonlyArray<FloatingMenuItem>
  onHidden: () => void
  visible: boolean
}

/** A list of actions at the bottom of the window. */
export const FloatingMenu = ({closeOnSelect, items, onHidden, visible}: Props) => (
  <Overlay visible={visible} onHidden={onHidden}>
    <ScrollView>
      {items.map(({onClick, title}) => (
        <MenuRow
          key={title}
          title={title}
          onClick={() => {
            if (closeOnSelect) onHidden()
            onClick?.()
          }}
        />
      ))}
    </ScrollView>
    <Divider />
    <Box2 alignItems="center" direction="vertical">
      <MenuRow title="Close" onClick={onHidden} />
    </Box2>
  </Overlay>
)

const MenuRow = ({onClick, title}: FloatingMenuItem) => (
  <ClickableBox role="menuitem" style={styles.row} onClick={onClick}>
    <Text type="Body">{title}</Text>
  </ClickableBox>
)

const styles = StyleSheet.create({
  row: {height: 48, justifyContent: 'center', paddingHorizontal: globalMargins.small},
})
