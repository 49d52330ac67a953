/*
 * Shows a menu of four sources, each of which opens the camera or the library. What the picker
 * returns goes on to `askForTitles` as a list of paths, and a failure is dispatched as a file
 * picker error. A canceled or empty choice does nothing.
 */
import {FloatingMenu, Text} from '@/common-adapters'
import {createFilePickerError} from '@/constants/actions/config'
import {convertToError} from '@/engine/errors'
import type {PickResult} from '@/platform/types'
import {globalMargins, styleSheetCreate} from '@/styles'
import {useDispatch} from '@/util/container'
import {launchCameraAsync, launchImageLibraryAsync, parseUri} from '@/util/media-pickers'
import {useSameUser} from '@/util/use-same-user'
import {askForTitles} from '../../ask-for-titles'
import type {MenuProps} from './menu-props'

/**
 * `pick` is wrapped in a function, so nothing opens before an entry is chosen.
 */
const sources = [
  {icon: 'iconfont-camera', pick: () => launchCameraAsync('photo'), title: 'Take photo'},
  {icon: 'iconfont-film', pick: () => launchCameraAsync('video'), title: 'Take video'},
  {
    icon: 'iconfont-photo-library',
    // The only source that lets the user take more than one at a time.
    pick: () => launchImageLibraryAsync('photo', {several: true}),
    title: 'Photo from library',
  },
  {icon: 'iconfont-video-library', pick: () => launchImageLibraryAsync('video'), title: 'Video from library'},
] as const

/** Gets photos and videos from the camera or the library. */
export const ChatFilePicker = ({conversationIDKey, onHidden}: MenuProps) => {
  const styles = useStyles()
  const dispatch = useDispatch()
  const isSameUser = useSameUser()
  const handleSelection = ({assets, canceled}: PickResult) => {
    // Asked when the picker answers, not when it opens: someone else may have signed in meanwhile,
    // and the files must not end up in their session.
    if (isSameUser() && !canceled && assets.length > 0)
      dispatch(askForTitles(conversationIDKey, assets.map(parseUri)))
  }
  const onFilePickerError = (error: unknown) =>
    dispatch(createFilePickerError({error: convertToError(error)}))
  return (
    <FloatingMenu
      closeOnSelect
      visible
      header={
        <Text center style={styles.header} type="BodySmallSemibold">
          Select attachment type
        </Text>
      }
      items={sources.map(({pick, ...item}) => ({
        ...item,
        // Both handlers go to the same `then`, so the second hears only of a failed pick, not of
        // an error thrown in `handleSelection`.
        onClick: () => pick().then(handleSelection, onFilePickerError),
      }))}
      onHidden={onHidden}
    />
  )
}

const useStyles = styleSheetCreate(() => ({header: {paddingVertical: globalMargins.medium}}))
