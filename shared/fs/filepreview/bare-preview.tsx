/*
 * Fills the display with one picture, between a way to close it and a bar with the action menu.
 * The path comes from the route and feeds two loads, the metadata and the file context. The
 * preview learns from the first whether the metadata has arrived, and reports a failing URL to the
 * second.
 */
import {Banner, Box, ClickableBox, LoadFailed, Text} from '@/common-adapters'
import type {ScreenProps} from '@/constants/routes/route-table'
import {globalMargins, globalStyles, styleSheetCreate} from '@/styles'
import {useNavigate} from '@/util/use-navigate'
import {
  Errs,
  PathItemAction,
  softErrorTexts,
  useFsFileContext,
  useFsPathMetadata,
  useFsSoftError,
} from '../common'
import {Footer} from '../footer'
import {FilePreviewView} from './view'

/** A picture, on the whole display. */
export const BarePreview = ({route}: ScreenProps<'barePreview'>) => {
  const {path} = route.params
  const styles = useStyles()
  const {close} = useNavigate()
  const metadata = useFsPathMetadata(path)
  const {onUrlError, ...context} = useFsFileContext(path)
  // One failure shows at a time, and that of the file context goes first. Error and reload are
  // taken from the same load, so a retry repeats the one that failed.
  const {error, reload} = context.error ? context : metadata
  const softError = useFsSoftError(path)
  return (
    <Box style={styles.screen}>
      <ClickableBox role="button" style={styles.close} onClick={close}>
        <Text style={styles.closeText} type="Body">
          Close
        </Text>
      </ClickableBox>
      <Errs path={path} />
      {softError && <Banner color="yellow">{softErrorTexts[softError]}</Banner>}
      {error && <LoadFailed error={error} what="the file" onRetry={reload} />}
      <FilePreviewView isLatest={metadata.hasLoaded} path={path} onUrlError={onUrlError} />
      <Box style={styles.actions}>
        <PathItemAction
          clickable={{actionIconWhite: true, type: 'icon'}}
          initView="root"
          mode="screen"
          path={path}
        />
      </Box>
      <Footer onlyShowProofBroken path={path} />
    </Box>
  )
}

/**
 * The close box and the action bar keep a fixed height of 48, while the screen takes all the room
 * it is given.
 */
const useStyles = styleSheetCreate(colors => ({
  actions: {alignItems: 'center', flexDirection: 'row', height: 48, paddingLeft: globalMargins.tiny},
  close: {...globalStyles.flexBoxCenter, height: 48, width: 64},
  closeText: {color: colors.whiteOrWhite},
  screen: {backgroundColor: colors.blackOrBlack, flex: 1},
}))
