import {useState} from 'react'
import {
  AutoMaxSizeImage,
  Banner,
  BannerParagraph,
  Box,
  Box2,
  LoadingStateView,
  Text,
  Video,
  WebView,
} from '@/common-adapters'
import {emptyFileContext, type FileContext, type PathItem} from '@/constants/fs/path-items'
import type {FsPath} from '@/constants/fs/paths'
import {GUIViewType} from '@/constants/protocol/zarnith1/enums'
import {globalMargins, globalStyles, useColors} from '@/styles'
import {useFileContextOf, usePathItem} from '../common'
import {DefaultView} from './default-view'

export interface PreviewProps {
  /** The file is known as it is now, and not only from an earlier visit. */
  isLatest: boolean
  /** Asks for a fresh address. */
  onUrlError: (text: string) => void
  path: FsPath
}

type ViewProps = Pick<PreviewProps, 'onUrlError'> & {name: string; url: string}

const ImageView = ({name, onUrlError, url}: ViewProps) => {
  const [ended, setEnded] = useState<{hasFailed: boolean; url: string}>()
  const fail = () => {
    setEnded({hasFailed: true, url})
    onUrlError('image fetching error')
  }
  return (
    <>
      <LoadingStateView white loading={ended?.url !== url} />
      {ended?.url === url && ended.hasFailed && <Banner color="red">This picture couldn't be loaded.</Banner>}
      <AutoMaxSizeImage
        name={name}
        source={url}
        onError={fail}
        onLoad={() => setEnded({hasFailed: false, url})}
      />
    </>
  )
}

const TextView = ({onUrlError, url}: ViewProps) => {
  const colors = useColors()
  const css = `
    html {background: ${colors.blueLighter3}; margin: 0; padding: ${globalMargins.mediumLarge}px 0}
    body {background: ${colors.white}; color: ${colors.black}; font-size: 15px; line-height: 1.6; margin: 0; padding: ${globalMargins.medium}px}
    pre {font-family: "${globalStyles.fontTerminal.fontFamily}", monospace; margin: 0}`
  return <WebView key={css} pinnedURLMode css={css} url={url} onError={onUrlError} />
}

const AVPreview = ({onUrlError, url}: ViewProps) => <Video url={url} onUrlError={onUrlError} />

const textViewUpperLimit = 10 * 2 ** 20

const kindOf = ({size}: PathItem, {contentType, viewType}: FileContext) => {
  if (viewType === GUIViewType.text) return size > textViewUpperLimit ? undefined : 'text'
  if (viewType === GUIViewType.image) return contentType === 'image/webp' ? undefined : 'image'
  return viewType === GUIViewType.audio || viewType === GUIViewType.video ? 'av' : undefined
}

const views = {av: AVPreview, image: ImageView, text: TextView}

/**
 * A file opens as it is now. From then on what is on view stays when the file changes or the service has a fresh
 * address for it: until the user asks for the new one, or the old address fails.
 */
const Content = ({isLatest, onUrlError, path}: PreviewProps) => {
  const latest = {fileContext: useFileContextOf(path), item: usePathItem(path)}
  const [shown, setShown] = useState(latest)
  const [hasOpened, setHasOpened] = useState(false)
  const [hasFailed, setHasFailed] = useState(false)
  const kind = kindOf(shown.item, shown.fileContext)
  const hasFreshAddress = shown.fileContext !== latest.fileContext
  const {lastModifiedTimestamp} = shown.item
  const isOutdated = latest.item.lastModifiedTimestamp !== lastModifiedTimestamp
  if (
    (isOutdated && !hasOpened) ||
    (hasFreshAddress && hasFailed) ||
    (!kind && kindOf(latest.item, latest.fileContext))
  ) {
    setShown(latest)
    setHasFailed(false)
  } else if (isLatest && !hasOpened) setHasOpened(true)
  if (!kind) return <DefaultView path={path} />
  const View = views[kind]
  const fail = (text: string) => {
    setHasFailed(true)
    if (!hasFreshAddress) onUrlError(text)
  }
  return (
    <Box style={whole}>
      <View
        name={shown.item.name}
        url={`${shown.fileContext.url}&unused_field_ts=${lastModifiedTimestamp}`}
        onUrlError={fail}
      />
      {isOutdated && (
        <Banner color="blue" style={overTheTop}>
          <BannerParagraph
            bannerColor="blue"
            content={[
              'The content of this file has updated. ',
              {onClick: () => setShown(latest), text: 'Reload'},
              '.',
            ]}
          />
        </Banner>
      )}
    </Box>
  )
}

export const FilePreviewView = ({path, ...props}: PreviewProps) => {
  const {type} = usePathItem(path)
  const isLoaded = useFileContextOf(path) !== emptyFileContext
  if (type === 'symlink') return <DefaultView path={path} />
  if (type === 'file' && isLoaded) return <Content path={path} {...props} />
  return (
    <Box2 centerChildren direction="vertical" style={whole}>
      {type === 'folder' ? (
        <Text type="BodySmallError">{`This shouldn't happen type=${type}`}</Text>
      ) : (
        <Text type="BodySmall">Loading ...</Text>
      )}
    </Box2>
  )
}

const whole = {alignSelf: 'stretch', flex: 1} as const
const overTheTop = {opacity: 0.85, position: 'absolute', top: 0, width: '100%'} as const
