import {useNavigation} from '@react-navigation/native'
import {makeActionForOpenPathInFilesTab, makeActionsForDestinationPickerOpen} from '@/constants/fs/open-path'
import type {FsPath} from '@/constants/fs/paths'
import {useDispatch} from '@/util/container'
import {dispatchAll} from '@/util/listener'

export interface InPicker {
  /** Given where the user chooses a folder to save in: how deep they have gone. */
  destinationPickerIndex?: number
}

/** What a tap on a row does. In the picker only folders open. */
export const useOpen = (path: FsPath, opensAsFolder: boolean, destinationPickerIndex?: number) => {
  const dispatch = useDispatch()
  // Asked at the tap, so that no row is drawn again when its screen is covered.
  const navigation = useNavigation()
  if (destinationPickerIndex !== undefined && !opensAsFolder) return undefined
  return () => {
    if (!navigation.isFocused()) return
    if (destinationPickerIndex === undefined) dispatch(makeActionForOpenPathInFilesTab(path))
    else dispatchAll(dispatch, makeActionsForDestinationPickerOpen(destinationPickerIndex + 1, path))
  }
}
