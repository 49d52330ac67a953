import {type ReactElement, useState} from 'react'
import {
  Box,
  Box2,
  EvenList,
  type ListRow,
  LoadFailed,
  Reload,
  ScrollView,
  smallListItem2Height,
  Text,
} from '@/common-adapters'
import type {EditID} from '@/constants/fs/path-items'
import {type FsPath, pathConcat} from '@/constants/fs/paths'
import {niceError} from '@/engine/errors'
import {globalStyles} from '@/styles'
import {type FsLoad, UploadButton, useFolderFilter, useFsChildren} from '../../common'
import {Editing} from './editing'
import {PlaceholderRow, RowFrame} from './row-frame'
import {filePlaceholders, filterRowItems, folderPlaceholders, type RowItem} from './row-items'
import {Still} from './still'
import {Tlf} from './tlf'
import type {InPicker} from './use-open'
import {useRowItems} from './use-row-items'

interface Props extends InPicker {
  /** The load of the top-level folders, with their conflicts and how they are synced. */
  favorites: FsLoad
  /** Scrolls away with the rows. */
  header?: ReactElement
  /** The load of the folder's own item, which tells whether it can be written to. */
  metadata: FsLoad
  path: FsPath
}

interface RowProps extends InPicker {
  item: Exclude<RowItem, {rowType: 'edit'}>
  path: FsPath
}

const Row = ({destinationPickerIndex, item, path}: RowProps) => {
  switch (item.rowType) {
    case 'placeholder':
      return <PlaceholderRow hasSpinner={item.key === 'placeholder:1'} type={item.type} />
    case 'refusal':
      return (
        <RowFrame icon={<Box style={{width: 32}} />}>
          <Text lineClamp={3} type="BodySmallError">
            {item.error}
          </Text>
        </RowFrame>
      )
    case 'still':
      return <Still destinationPickerIndex={destinationPickerIndex} path={pathConcat(path, item.name)} />
    case 'tlf':
      return (
        <Tlf
          key={item.key}
          destinationPickerIndex={destinationPickerIndex}
          name={item.name}
          tlfType={item.tlfType}
        />
      )
  }
}

/** What is in a folder, or in a list of top-level folders, kept current. */
export const ConnectedRows = ({destinationPickerIndex, favorites, header, metadata, path}: Props) => {
  const listing = useFsChildren(path, true)
  const all = useRowItems(path)
  const folderFilter = useFolderFilter(path)
  // The picker has no field in which a filter could be cleared.
  const filter = (destinationPickerIndex === undefined && folderFilter) || ''
  // A field that took the focus each time that it is scrolled near would pull the list to itself.
  const [hadFocus, setHadFocus] = useState<ReadonlySet<EditID>>(new Set())
  const items = filterRowItems(all, filter)
  const error = listing.error ?? metadata.error ?? favorites.error
  const retry = () => {
    listing.reload()
    metadata.reload()
    favorites.reload()
  }
  const whyNoRows =
    (all === filePlaceholders && listing.error) || (all === folderPlaceholders && favorites.error)
  if (whyNoRows) return <Reload reason={niceError(whyNoRows)} style={filling} onReload={retry} />
  const failure = error && <LoadFailed error={error} what="this folder" onRetry={retry} />
  if (!items.length)
    return (
      <Box style={filling}>
        {failure}
        <ScrollView contentContainerStyle={globalStyles.flexGrow} style={globalStyles.flexOne}>
          {header}
          <Box2 centerChildren gapEnd gapStart direction="vertical" gap="small" style={globalStyles.flexGrow}>
            <Text type="BodySmall">
              {all.length ? 'Sorry, no folder or file was found.' : 'This folder is empty.'}
            </Text>
            {!all.length && <UploadButton path={path} />}
          </Box2>
        </ScrollView>
      </Box>
    )
  // The row of a new folder is on top, as is what is looked for, and so the list starts there again.
  const newFolder = all.findLast(item => item.rowType === 'edit' && !item.name)
  const renderItem = ({item}: ListRow<RowItem>) =>
    item.rowType === 'edit' ? (
      <Editing
        key={item.key}
        autoFocus={!hadFocus.has(item.editID)}
        editID={item.editID}
        onFocus={() => setHadFocus(known => new Set(known).add(item.editID))}
      />
    ) : (
      <Row destinationPickerIndex={destinationPickerIndex} item={item} path={path} />
    )
  return (
    <Box style={filling}>
      {failure}
      <EvenList
        key={`${newFolder?.key} ${filter}`}
        header={header}
        initialRows={12}
        keyOf={({key}) => key}
        renderItem={renderItem}
        rowHeight={smallListItem2Height}
        sections={[{items, key: 'rows'}]}
      />
    </Box>
  )
}

const filling = {flex: 1, width: '100%'} as const
