/*
 * A press on the icon flips the paused state, which AudioVideo turns into sound; the positions
 * that come back move the waveform and the time left. The url is the key of the inner component,
 * so another url starts over, paused and at the beginning, with a sound of its own. Without a url
 * the icon is grey and takes no press.
 */
import {useState} from 'react'
import {StyleSheet} from 'react-native'
import {Box, Box2, Icon, ScrollView, Text} from '@/common-adapters'
import {borderRadius, globalMargins, styleSheetCreate, useColors} from '@/styles'
import {clamp} from '@/util/clamp'
import {formatAudioRecordDuration} from '@/util/format-duration'
import {pauseSounds, usePausedSound} from '@/util/sounds'
import {AudioVideo} from './audio-video'

interface Props {
  big: boolean
  /** In milliseconds. */
  duration: number
  /** Of the waveform. */
  maxWidth?: number
  /** Empty while there is nothing to play. */
  url: string
  visAmps: ReadonlyArray<number>
}

/** Plays a voice message, and shows on its waveform how far. */
export const AudioPlayer = (props: Props) => <Player key={props.url} {...props} />

const Player = ({big, duration, maxWidth, url, visAmps}: Props) => {
  const colors = useColors()
  const styles = useStyles()
  const [paused, setPaused] = useState(true)
  const [played, setPlayed] = useState(0)
  // With 750 of 3000 ms played this is 0.25, and the text shows the remaining 2250 ms. A duration
  // of 0 would divide by zero, and a position past the end is held at 1.
  const playedRatio = duration > 0 ? Math.min(played / duration, 1) : 0
  // Runs at the end of the sound and also when it fails, so either way the next press is a Play
  // from the start.
  const end = () => {
    setPaused(true)
    setPlayed(0)
  }
  usePausedSound(() => setPaused(true))
  const toggle = () => {
    // Comes before this player's own change: should its own callback be among those called, the
    // later setPaused(false) still wins.
    if (paused) pauseSounds()
    setPaused(!paused)
  }
  return (
    <Box2 alignItems="center" direction="horizontal" style={[styles.frame, {height: big ? 56 : 40}]}>
      <Icon
        color={url ? colors.blue : colors.grey}
        fontSize={32}
        hint={paused ? 'Play' : 'Pause'}
        type={paused ? 'iconfont-play' : 'iconfont-pause'}
        onClick={url ? toggle : undefined}
      />
      <Box style={styles.sound}>
        <AudioVis amps={visAmps} height={big ? 32 : 18} maxWidth={maxWidth} playedRatio={playedRatio} />
        <Text type="BodyTiny">{formatAudioRecordDuration(duration - playedRatio * duration)}</Text>
      </Box>
      {!!url && <AudioVideo paused={paused} url={url} onEnded={end} onPositionUpdated={setPlayed} />}
    </Box2>
  )
}

interface VisProps {
  amps: ReadonlyArray<number>
  height: number
  maxWidth?: number
  playedRatio: number
}

const AudioVis = ({amps, height, maxWidth, playedRatio}: VisProps) => {
  const styles = useStyles()
  // Of 60 bars at a ratio of 0.25, 15 have passed and 17 are lit. Until the first has passed none
  // is lit, so an untouched player shows no colour.
  const passed = Math.floor(amps.length * playedRatio)
  // The colour runs a little ahead, as the reports come late.
  const lit = passed && passed + 2
  // The root lifts quiet levels: 0.25 at a height of 32 gives 16 points, not 8. A level without a
  // real root, such as a negative one, counts as 0. Silence still shows as a bar of 1 point.
  const heightOf = (amp: number) => Math.max(1, Math.floor(clamp(Math.sqrt(amp) || 0, 0.05, 1) * height))
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} style={[styles.wave, {maxWidth}]}>
      <Box style={styles.bars}>
        {amps.map((amp, index) => (
          <Box key={index} style={[styles.bar, index < lit && styles.lit, {height: heightOf(amp)}]} />
        ))}
      </Box>
    </ScrollView>
  )
}

// A browser calls a whole point its thinnest line.
const hairline = Math.min(StyleSheet.hairlineWidth, 0.5)

/**
 * A bar and its gap take seven hairlines, 3.5 points at a hairline of 0.5. Sixty bars then need
 * 210 points, and what exceeds maxWidth can be scrolled to.
 */
const useStyles = styleSheetCreate(colors => ({
  bar: {backgroundColor: colors.black, marginRight: 4 * hairline, width: 3 * hairline},
  bars: {alignItems: 'flex-end', flexDirection: 'row'},
  frame: {
    backgroundColor: colors.white,
    borderColor: colors.grey,
    borderRadius,
    borderWidth: 1,
    flexShrink: 1,
    gap: globalMargins.tiny,
    paddingHorizontal: globalMargins.tiny,
  },
  lit: {backgroundColor: colors.blue},
  sound: {flexShrink: 1, minWidth: 40},
  wave: {flexGrow: 0},
}))
