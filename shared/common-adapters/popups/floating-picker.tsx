import type {ReactNode} from 'react'
import {FlatList, useWindowDimensions} from 'react-native'
import {globalMargins, styleSheetCreate, useColors} from '@/styles'
import {clamp} from '@/util/clamp'
import {Icon} from '../icon'
import {Box2} from '../layout/box'
import {useSafeAreaInsets} from '../layout/safe-area'
import {CancelLink, HeaderLink} from '../modal/links'
import {ClickableBox} from '../presses/clickable-box'
import {Text} from '../text/text'
import {Overlay} from './overlay'

interface FloatingPickerProps<Value extends number | string> {
  header?: ReactNode
  /** Told apart by their values. */
  items: ReadonlyArray<{label: string; value: Value}>
  onCancel: () => void
  onDone: () => void
  /** A tap beside the sheet. */
  onHidden: () => void
  /** A value was touched; it counts only when the user is done. */
  onSelect: (value: Value) => void
  prompt?: ReactNode
  /** Tells those who can't see the `prompt` what is picked. */
  promptString?: string
  selectedValue?: Value
  visible: boolean
}

/** Offers many values to pick one from. It stays until its owner hides it. */
export const FloatingPicker = <Value extends number | string>({
  header,
  items,
  onCancel,
  onDone,
  onHidden,
  onSelect,
  prompt,
  promptString,
  selectedValue,
  visible,
}: FloatingPickerProps<Value>) => {
  const styles = useStyles()
  return (
    <Overlay visible={visible} onHidden={onHidden}>
      {header}
      <Box2 direction="horizontal" style={styles.bar}>
        <CancelLink onClick={onCancel} />
        <HeaderLink label="Done" onClick={onDone} />
      </Box2>
      {prompt}
      <Values items={items} name={promptString} selected={selectedValue} onSelect={onSelect} />
    </Overlay>
  )
}

interface ValuesProps<Value extends number | string> {
  items: ReadonlyArray<{label: string; value: Value}>
  name?: string
  onSelect: (value: Value) => void
  selected?: Value
}

const Values = <Value extends number | string>({items, name, onSelect, selected}: ValuesProps<Value>) => {
  const colors = useColors()
  const styles = useStyles()
  const {height} = useWindowDimensions()
  const {bottom} = useSafeAreaInsets()
  const index = items.findIndex(({value}) => value === selected)
  return (
    <FlatList
      aria-label={name}
      contentContainerStyle={{paddingBottom: bottom}}
      data={items}
      getItemLayout={(_, row) => ({index: row, length: rowHeight, offset: rowHeight * row})}
      // With a few rows above it, one sees that there are more.
      initialScrollIndex={clamp(index - 2, 0, items.length - 1)}
      keyExtractor={({value}) => String(value)}
      renderItem={({item: {label, value}}) => {
        const isSelected = value === selected
        return (
          <ClickableBox
            aria-checked={isSelected}
            role="radio"
            style={styles.row}
            onClick={() => onSelect(value)}
          >
            <Text lineClamp={1} style={styles.label} type={isSelected ? 'BodySemibold' : 'Body'}>
              {label}
            </Text>
            {isSelected && <Icon color={colors.blue} fontSize={16} type="iconfont-check" />}
          </ClickableBox>
        )
      }}
      role="radiogroup"
      style={items.length * rowHeight > height / 2 && {maxHeight: heightFor(height * 0.4)}}
    />
  )
}

const rowHeight = 48

/** For a list that is too long to show whole: the last row in view is cut in half, which shows that there are more. */
const heightFor = (room: number) => (Math.round(room / rowHeight) - 0.5) * rowHeight

const useStyles = styleSheetCreate(() => ({
  bar: {height: 56, justifyContent: 'space-between', paddingHorizontal: globalMargins.small},
  label: {flexGrow: 1},
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    height: rowHeight,
    paddingHorizontal: globalMargins.small,
  },
}))
