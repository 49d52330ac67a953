import type {ReactElement} from 'react'
import {createSetDestinationPickerParentPath} from '../actions/fs'
import {createNavigateAppend} from '../actions/route-tree'

export const makeActionForOpenPathInFilesTab = (path: string) =>
  createNavigateAppend({path: [{props: {path}, selected: 'fsRoot'}]})

/** The folder comes first, so that the picker finds it in the store. */
export const makeActionsForDestinationPickerOpen = (
  index: number,
  path: string,
  headerRightButton?: ReactElement
) => [
  createSetDestinationPickerParentPath({index, path}),
  createNavigateAppend({path: [{props: {headerRightButton, index}, selected: 'destinationPicker'}]}),
]
