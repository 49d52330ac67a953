/*
 * Draws the name of a file or folder, followed by one line on its state. The path is the key to
 * everything read from the store: the item, its upload, whether it is syncing, and why it is being
 * downloaded. Those facts meet in status(), which picks a single one to show, and the upload also
 * decides fading, menu and tap.
 */
import {Box2, Meta, Text} from '@/common-adapters'
import {createDismissUpload} from '@/constants/actions/fs'
import {pathTypeToTextType} from '@/constants/fs/path-items'
import type {FsPath} from '@/constants/fs/paths'
import {getDownloadIntent} from '@/constants/fs/transfers'
import {useColors} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import {Filename, LastModifiedLine, usePathItem} from '../../common'
import {StillCommon} from './row-frame'
import {type InPicker, useOpen} from './use-open'

/**
 * Keyed by download intent. Here 'none' is a non-empty string and so truthy: a plain download
 * passes the test in status() and shows its text.
 */
const downloadTexts = {'camera-roll': 'Saving...', none: 'Downloading...', share: 'Preparing...'}

const UploadFailed = ({uploadID}: {uploadID: string}) => {
  const colors = useColors()
  const dispatch = useDispatch()
  return (
    <Text type="BodySmallError">
      {'Upload has failed. '}
      <Text
        style={{color: colors.redDarkOrRed}}
        type="BodySmallPrimaryLink"
        onClick={event => {
          // The link lies inside a row that is clickable itself, so the tap must not go on to open
          // the item.
          event.stopPropagation()
          dispatch(createDismissUpload({uploadID}))
        }}
      >
        Dismiss
      </Text>
    </Text>
  )
}

/** A file or a folder inside a top-level folder. */
export const Still = ({destinationPickerIndex, path}: InPicker & {path: FsPath}) => {
  const colors = useColors()
  const item = usePathItem(path)
  // An entry may stand for a running write or a failed one, and only its error tells them apart. A
  // failed one is no longer faded, but the row still has no menu.
  const upload = useSelector(state => state.fs.uploads.writingToJournal.get(path))
  const isUploading = useSelector(state => state.fs.uploads.syncingPaths.has(path))
  const intent = useSelector(({fs}) => getDownloadIntent(path, fs.downloads, fs.pathItemActionMenu))
  // The hook has to run on every render, so its result is dropped further down instead, when an
  // upload exists but the item's type is still unknown.
  const onOpen = useOpen(path, item.type === 'folder', destinationPickerIndex)
  // The order is the priority. With a failed upload and a download at once, the failure is shown;
  // a path both in the journal and syncing reads "Encrypting". A folder with none of these gets no
  // line.
  const status = () => {
    if (upload?.error) return <UploadFailed uploadID={upload.uploadID} />
    if (intent) return <Text type="BodySmall">{downloadTexts[intent]}</Text>
    if (upload) return <Meta backgroundColor={colors.blue} title="Encrypting" />
    if (isUploading) return <Text type="BodySmall">Uploading ...</Text>
    return item.type !== 'folder' && <LastModifiedLine mode="row" path={path} />
  }
  // Used by both branches below. The "empty" tag waits for progress 'loaded', since a folder not
  // yet listed may have no children in the store either.
  const name = <Filename path={path} type={pathTypeToTextType(item.type)} />
  return (
    <StillCommon
      destinationPickerIndex={destinationPickerIndex}
      faded={!!upload && !upload.error}
      hasMenu={!upload}
      path={path}
      onOpen={upload && item.type === 'unknown' ? undefined : onOpen}
    >
      {item.type === 'folder' && item.progress === 'loaded' && !item.children.size ? (
        <Box2 fullWidth direction="horizontal" gap="tiny">
          {name}
          <Meta
            backgroundColor={colors.greyDark}
            color={colors.whiteOrWhite}
            style={centered}
            title="empty"
          />
        </Box2>
      ) : (
        name
      )}
      {status()}
    </StillCommon>
  )
}

const centered = {alignSelf: 'center'} as const
