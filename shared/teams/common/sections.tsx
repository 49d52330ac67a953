import {Fragment, type ReactElement, type ReactNode, useState} from 'react'
import {type ListRow, RecyclingList, SectionDivider} from '@/common-adapters'

interface Heading {
  collapsed?: boolean
  onToggleCollapsed?: () => void
  showSpinner?: boolean
  /** Without one the section has no divider. */
  title?: string
}

interface Section extends Heading {
  /** Its rows keep nothing that belongs to their item, so scrolling may hand them another. */
  isRecycled?: boolean
  key: string
  keyAt: (index: number) => string
  length: number
  renderRow: (index: number) => ReactNode
}

interface Rows<Item> extends Omit<Section, 'keyAt' | 'length' | 'renderRow'> {
  data: ReadonlyArray<Item>
  keyOf: (item: Item) => string
  renderItem: (row: ListRow<Item>) => ReactNode
}

export const makeSection = <Item,>({data, keyOf, renderItem, ...section}: Rows<Item>): Section => ({
  ...section,
  keyAt: index => (data[index] === undefined ? '' : keyOf(data[index])),
  length: data.length,
  renderRow: index => data[index] !== undefined && renderItem({index, item: data[index]}),
})

export const makeSingleRow = (key: string, row: ReactNode): Section => ({
  key,
  keyAt: () => 'row',
  length: 1,
  renderRow: () => row,
})

/** The index of a section's divider. */
const divider = -1

interface Slot {
  index: number
  section: Section
}

/** The list lays out all rows that it is given, also unseen ones. So it gets the rest once it is scrolled. */
const firstSlots = 200

const slotsOf = (sections: Props['sections'], most: number) => {
  const slots: Array<Slot> = []
  for (const section of sections) {
    if (!section) continue
    for (let index = section.title ? divider : 0; index < section.length && slots.length < most; index++)
      slots.push({index, section})
  }
  return slots
}

const keyOfSlot = ({index, section}: Slot) =>
  index === divider ? section.key : `${section.key} ${section.keyAt(index)}`

const renderSlot = ({item}: ListRow<Slot>) => {
  const {index, section} = item
  const {collapsed, isRecycled, onToggleCollapsed, renderRow, showSpinner, title} = section
  if (index === divider)
    return (
      <SectionDivider
        collapsed={collapsed}
        label={title}
        showSpinner={showSpinner}
        onToggleCollapsed={onToggleCollapsed}
      />
    )
  return <Fragment key={isRecycled ? undefined : keyOfSlot(item)}>{renderRow(index)}</Fragment>
}

interface Props {
  header?: ReactElement
  sections: ReadonlyArray<Section | false | undefined>
}

/** A page of sections, each with rows of a kind of its own, of which there may be thousands. */
export const Sections = ({header, sections}: Props) => {
  const [most, setMost] = useState(firstSlots)
  return (
    <RecyclingList
      // Below a header of its own the list would draw as many rows as if there were none.
      data={slotsOf([header && makeSingleRow('page header', header), ...sections], most)}
      getItemType={({index, section}) => (index === divider ? 'divider' : section.key)}
      keyExtractor={keyOfSlot}
      renderItem={renderSlot}
      onScroll={() => setMost(Number.POSITIVE_INFINITY)}
    />
  )
}
