import {type ReactNode, useEffect, useState} from 'react'
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated'
import {Box, Icon, Text, useInterval} from '@/common-adapters'
import {getPathItem} from '@/constants/fs/path-items'
import type {RootState} from '@/reducers'
import {globalStyles, styleSheetCreate} from '@/styles'
import {useSelector} from '@/util/container'
import {useUploadCountdown} from './use-upload-countdown'

const height = 48
const slideMs = 300
const patternHeight = 80

const countFiles = ({fs}: RootState) =>
  [...fs.uploads.syncingPaths].filter(path => getPathItem(fs.pathItems, path).type !== 'folder').length

const Pattern = () => {
  const styles = useStyles()
  return (
    <Box style={styles.pattern}>
      {Array.from({length: 24}, (_, index) => (
        <Icon key={index} style={styles.arrow} type="iconfont-upload" />
      ))}
    </Box>
  )
}

const SlidingBanner = ({children, showing}: {children: ReactNode; showing: boolean}) => {
  const styles = useStyles()
  const offset = useSharedValue(height)
  const drift = useSharedValue(0)
  useEffect(
    () =>
      offset.set(
        withTiming(showing ? 0 : height, {duration: slideMs, easing: Easing.bezier(0.13, 0.72, 0.31, 0.95)})
      ),
    [offset, showing]
  )
  useEffect(
    () => drift.set(withRepeat(withTiming(-patternHeight, {duration: 2000, easing: Easing.linear}), -1)),
    [drift]
  )
  const sliding = useAnimatedStyle(() => ({transform: [{translateY: offset.get()}]}))
  const drifting = useAnimatedStyle(() => ({transform: [{translateY: drift.get()}]}))
  return (
    <Box style={styles.strip}>
      <Animated.View style={[styles.strip, styles.content, sliding]}>
        <Animated.View style={[globalStyles.fillAbsolute, drifting]}>
          <Pattern />
        </Animated.View>
        {children}
      </Animated.View>
    </Box>
  )
}

export const Upload = () => {
  const styles = useStyles()
  const files = useSelector(countFiles)
  const isOnline = useSelector(state => state.fs.znfsDaemonStatus.onlineStatus !== 'offline')
  const {endEstimate = 0, totalSyncingBytes} = useSelector(state => state.fs.uploads)
  const {showing, timeLeft} = useUploadCountdown({endEstimate, files, isOnline, totalSyncingBytes})
  const [isDrawn, setDrawn] = useState(false)
  if (showing && !isDrawn) setDrawn(true)
  useInterval(() => setDrawn(false), isDrawn && !showing ? slideMs : undefined)
  if (!isDrawn) return null
  return (
    <SlidingBanner showing={showing}>
      <Text style={styles.text} type="BodySmallSemibold">
        {files
          ? `Encrypting and uploading ${files} files...`
          : totalSyncingBytes
            ? 'Encrypting and uploading...'
            : 'Done!'}
      </Text>
      {!!timeLeft && <Text style={styles.text} type="BodyTiny">{`${timeLeft} left`}</Text>}
    </SlidingBanner>
  )
}

const useStyles = styleSheetCreate(colors => ({
  content: {alignItems: 'center', backgroundColor: colors.blue, justifyContent: 'center'},
  arrow: {color: colors.whiteOrWhite, height: patternHeight / 2, textAlign: 'center', width: '16.6%'},
  pattern: {flexDirection: 'row', flexWrap: 'wrap', opacity: 0.15},
  strip: {height, overflow: 'hidden'},
  text: {color: colors.whiteOrWhite},
}))
