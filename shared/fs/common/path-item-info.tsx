/*
 * Shows what a path is: its icon and name, its size or what it contains, its last change and a
 * universal path to copy. The level of the path, its item type and a soft error decide which lines
 * appear. The loading hooks hand back an error with its reload, and a failed load is shown only
 * while the store has nothing to show in its place.
 */
import {
  AsWritten,
  Banner,
  Box,
  Box2,
  CopyText,
  Divider,
  LoadFailed,
  ProgressIndicator,
  Text,
} from '@/common-adapters'
import {getPathItem, isFolder} from '@/constants/fs/path-items'
import {type FsPath, getPathLevel, getPathName} from '@/constants/fs/paths'
import {humanReadableFileSize} from '@/constants/fs/sizes'
import type {RootState} from '@/reducers'
import {globalMargins} from '@/styles'
import {useSelector} from '@/util/container'
import {pluralize} from '@/util/words'
import {useFsPathInfo, useFsSoftError, usePathItem} from './hooks/paths'
import {useFsChildren, useFsOnlineStatus, useFsPathMetadata} from './hooks/subscriptions'
import {ItemIcon} from './item-icon'
import {LastModifiedLine} from './last-modified-line'
import {TlfInfoLine} from './tlf-info-line'

/**
 * Keyed by the kind of soft error. The full-display picture screen reads the same texts.
 */
export const softErrorTexts = {
  'no-access': "You don't have access to this folder or file.",
  'non-existent': "This file or folder doesn't exist.",
}

/**
 * Undefined means that the folder has not been loaded, while an empty string means that it has and
 * nothing was counted. A child whose item is not in the store is left out. One folder and two
 * files give two parts, the folder first, and a kind with a count of zero gets no part.
 */
const countText = ({fs}: RootState, path: FsPath) => {
  const folder = getPathItem(fs.pathItems, path)
  if (folder.type !== 'folder' || folder.progress !== 'loaded') return undefined
  const counts = {File: 0, Folder: 0}
  for (const name of folder.children) {
    const child = fs.pathItems.get(`${path}/${name}`)
    if (child) counts[child.type === 'folder' ? 'Folder' : 'File']++
  }
  return (['Folder', 'File'] as const)
    .filter(kind => counts[kind])
    .map(kind => `${counts[kind]} ${pluralize(kind, counts[kind])}`)
    .join(', ')
}

/**
 * The text is compared with undefined and not tested for truth. A loaded folder with no children
 * gives an empty string and must not fall through to the spinner.
 */
const FilesAndFoldersCount = ({path}: {path: FsPath}) => {
  const {error, reload} = useFsChildren(path)
  // The selector returns a string, so store changes that leave the counts alone give an equal
  // result.
  const text = useSelector(state => countText(state, path))
  if (text !== undefined) return <Text type="BodySmall">{text}</Text>
  return error ? <LoadFailed error={error} what="what is in it" onRetry={reload} /> : <ProgressIndicator />
}

const UniversalPath = ({known, path}: {known?: string; path: FsPath}) => {
  // A hook cannot be skipped on some renders, so it runs in both cases and is told by the flag
  // whether the caller has brought the path.
  const loaded = useFsPathInfo(path, known !== undefined).deeplinkPath
  const text = known ?? loaded
  if (!text) return null
  return (
    <>
      <Divider />
      <Box2 fullWidth direction="vertical" gap="tiny" style={padded}>
        <Text type="BodySmallSemibold">Universal path:</Text>
        <CopyText multiline={3} text={text} />
      </Box2>
    </>
  )
}

interface Props {
  /** The universal path, where the caller knows it. */
  deeplinkPath?: string
  path: FsPath
}

/** The head of a path's menu: what is there, and how it is reached from outside the app. */
export const PathItemInfo = ({deeplinkPath, path}: Props) => {
  useFsOnlineStatus()
  const {error, reload} = useFsPathMetadata(path)
  const pathItem = usePathItem(path)
  const softError = useFsSoftError(path)
  // Level 3 gets the line about the whole folder and deeper levels get the last change, so the two
  // never meet. The count needs a folder above level 2 and can stand beside either.
  const level = getPathLevel(path)
  // The name is cut at its commas so that a long list of names can wrap between them. `a,b,c`
  // becomes `a,`, `b,` and `c`: the comma goes back onto each piece but the last.
  return (
    <Box2 fullWidth direction="vertical">
      {softError && (
        <Banner color={softError === 'no-access' ? 'blue' : 'yellow'}>{softErrorTexts[softError]}</Banner>
      )}
      <Box2 centerChildren fullWidth direction="vertical" style={padded}>
        <ItemIcon path={path} size={48} style={aboveName} />
        <Box style={wrapping}>
          {getPathName(path)
            .split(',')
            .map((piece, index, {length}) => (
              <Text key={index} center style={withinLine} type="BodySmallSemibold">
                <AsWritten>{index < length - 1 ? `${piece},` : piece}</AsWritten>
              </Text>
            ))}
        </Box>
        {pathItem.type === 'file' && <Text type="BodySmall">{humanReadableFileSize(pathItem.size)}</Text>}
        {level > 2 && !softError && isFolder(path, pathItem) && <FilesAndFoldersCount path={path} />}
        {level === 3 && <TlfInfoLine mode="default" path={path} />}
        {level > 3 && <LastModifiedLine mode="menu" path={path} />}
      </Box2>
      {error && pathItem.type === 'unknown' && (
        <LoadFailed error={error} what="its details" onRetry={reload} />
      )}
      <UniversalPath known={deeplinkPath} path={path} />
    </Box2>
  )
}

const aboveName = {marginBottom: globalMargins.tiny}
const padded = {padding: globalMargins.small}
/**
 * Keeps a single long piece inside the row, where it wraps within its own text.
 */
const withinLine = {maxWidth: '100%'} as const
const wrapping = {flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', width: '100%'} as const
