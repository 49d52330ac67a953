import {Fragment, type ReactElement, type ReactNode} from 'react'
import {RecyclingList, SectionDivider} from '@/common-adapters'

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
  renderRow: (index: number) => ReactNode
  rowKeys: ReadonlyArray<string>
}

interface Rows<Item> extends Omit<Section, 'renderRow' | 'rowKeys'> {
  data: ReadonlyArray<Item>
  keyOf: (item: Item) => string
  renderItem: (item: Item, isFirst: boolean) => ReactNode
}

export const makeSection = <Item,>({data, keyOf, renderItem, ...section}: Rows<Item>): Section => ({
  ...section,
  renderRow: index => data[index] !== undefined && renderItem(data[index], index === 0),
  rowKeys: data.map(keyOf),
})

export const makeSingleRow = (key: string, row: ReactNode): Section => ({
  key,
  renderRow: () => row,
  rowKeys: ['row'],
})

/** The index of a section's divider. */
const divider = -1

interface Slot {
  index: number
  key: string
  section: Section
}

const slotsOf = (section: Section): ReadonlyArray<Slot> => [
  ...(section.title ? [{index: divider, key: section.key, section}] : []),
  ...section.rowKeys.map((key, index) => ({index, key: `${section.key} ${key}`, section})),
]

const renderSlot = ({item: {index, key, section}}: {item: Slot}) => {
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
  return <Fragment key={isRecycled ? undefined : key}>{renderRow(index)}</Fragment>
}

interface Props {
  header?: ReactElement
  sections: ReadonlyArray<Section | false | undefined>
}

/** A page of sections, each with rows of a kind of its own, of which there may be thousands. */
export const Sections = ({header, sections}: Props) => (
  <RecyclingList
    data={sections.flatMap(section => (section ? slotsOf(section) : []))}
    getItemType={({index, section}) => (index === divider ? 'divider' : section.key)}
    keyExtractor={({key}) => key}
    ListHeaderComponent={header}
    renderItem={renderSlot}
  />
)
