import {useIsFocused} from '@react-navigation/native'
import {useSelector} from '@/util/container'

/** The text that narrows the rows; null while the field is closed. The screens below have no part in it. */
export const useFolderFilter = () => {
  const isFocused = useIsFocused()
  return useSelector(state => (isFocused ? state.fs.folderViewFilter : null))
}
