import Animated, {Easing, useAnimatedStyle, withTiming} from 'react-native-reanimated'
import {AsWritten, Box, Box2, Divider, Icon, ScrollView, Text, useInterval} from '@/common-adapters'
import {createCancelDownload, createDismissDownload} from '@/constants/actions/fs'
import {downloadIsOngoing} from '@/constants/fs/transfers'
import {globalMargins, globalStyles, styleSheetCreate, useColors} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import {formatDurationFromNowTo} from '@/util/format-duration'
import {
  useDownloadState,
  useFsDownloadInfo,
  useFsDownloadStatus,
  useFsWatchDownloadForMobile,
} from '../common'

const width = 160
const fadeMs = 3000

const Download = ({downloadID, isFirst}: {downloadID: string; isFirst: boolean}) => {
  const colors = useColors()
  const styles = useStyles()
  const dispatch = useDispatch()
  const {filename} = useFsDownloadInfo(downloadID)
  const state = useDownloadState(downloadID)
  const isHandedOn = useFsWatchDownloadForMobile(downloadID, 'none')
  const isOngoing = downloadIsOngoing(state)
  const hasArrived = state.done && !state.error && !state.canceled
  const isFading = isFirst && hasArrived && isHandedOn
  const dismiss = () => dispatch(createDismissDownload({downloadID}))
  useInterval(dismiss, isFading ? fadeMs : undefined)
  const fade = useAnimatedStyle(() => ({
    opacity: isFading ? withTiming(0, {duration: fadeMs, easing: Easing.linear}) : 1,
  }))
  return (
    <Animated.View style={[styles.download, !!state.error && styles.failed, fade]}>
      <Icon color={colors.black_20} type={hasArrived ? 'iconfont-success' : 'iconfont-download'} />
      <Box style={globalStyles.flexOne}>
        <Text lineClamp={1} style={styles.text} type="BodySmallSemibold">
          <AsWritten>{filename}</AsWritten>
        </Text>
        {!!state.error && (
          <Text lineClamp={1} style={styles.text} type="BodyTiny">
            {state.error}
          </Text>
        )}
        {isOngoing && (
          <Box2 fullWidth alignItems="center" direction="horizontal" gap="xtiny">
            <Box style={styles.tube}>
              <Box style={[styles.filling, {width: `${Math.round(100 * state.progress)}%`}]} />
            </Box>
            <Text style={styles.text} type="BodyTinySemibold">
              {formatDurationFromNowTo(state.endEstimate)}
            </Text>
          </Box2>
        )}
      </Box>
      <Icon
        color={colors.whiteOrWhite}
        hint={isOngoing ? 'Cancel download' : 'Dismiss download'}
        type="iconfont-remove"
        onClick={isOngoing ? () => dispatch(createCancelDownload({downloadID})) : dismiss}
      />
    </Animated.View>
  )
}

/** Finished downloads go one after the other, from the front. */
export const Downloads = () => {
  const styles = useStyles()
  useFsDownloadStatus()
  const downloadIDs = useSelector(state => state.fs.downloads.regularDownloads)
  if (!downloadIDs.length) return null
  return (
    <>
      <Divider />
      <ScrollView
        horizontal
        contentContainerStyle={styles.row}
        snapToInterval={width + globalMargins.xtiny}
        style={styles.strip}
      >
        {downloadIDs.map((id, index) => (
          <Download key={id} downloadID={id} isFirst={index === 0} />
        ))}
      </ScrollView>
    </>
  )
}

const useStyles = styleSheetCreate(colors => ({
  download: {
    alignItems: 'center',
    backgroundColor: colors.green,
    borderRadius: 4,
    flexDirection: 'row',
    gap: globalMargins.xtiny,
    height: 40,
    paddingHorizontal: globalMargins.xtiny,
    width,
  },
  failed: {backgroundColor: colors.red},
  filling: {backgroundColor: colors.whiteOrWhite, height: 4},
  row: {gap: globalMargins.xtiny, padding: globalMargins.xtiny},
  strip: {backgroundColor: colors.blueLighter3, flexGrow: 0, width: '100%'},
  text: {color: colors.whiteOrWhite},
  tube: {backgroundColor: colors.black_20, borderRadius: 4.5, flex: 1, overflow: 'hidden'},
}))
