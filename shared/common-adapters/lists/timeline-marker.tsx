/*
 * Draws one step of a column of steps, where each line half meets that of the next step.
 */
import type {StyleProp, ViewStyle} from 'react-native'
import {globalMargins, styleSheetCreate} from '@/styles'
import {Box, Box2} from '../layout/box'

interface TimelineMarkerProps {
  /**
   * Counts from 0. With a `max` of 2, step 0 hides its upper line, step 2 its lower one, and step
   * 1 shows both.
   */
  idx: number
  /** The `idx` of the last step. */
  max: number
  style?: StyleProp<ViewStyle>
  type?: 'closed'
}

/** A step of a timeline: a dot, joined to those above and below. */
export const TimelineMarker = ({idx, max, style, type}: TimelineMarkerProps) => {
  const styles = useStyles()
  return (
    <Box2 direction="vertical" alignItems="center" style={[styles.marker, style]}>
      <Box style={[styles.line, idx === 0 && styles.hidden]} />
      <Box style={[styles.dot, type === 'closed' && styles.closed]} />
      <Box style={[styles.line, idx >= max && styles.hidden]} />
    </Box2>
  )
}

const grey = '#D3DCE2'

/**
 * Hidden lines keep their room, so the dot stays in the middle at both ends.
 */
const useStyles = styleSheetCreate(() => ({
  closed: {backgroundColor: grey, borderWidth: 0},
  dot: {borderColor: grey, borderRadius: 4, borderWidth: 2, height: 8, width: 8},
  hidden: {opacity: 0},
  line: {backgroundColor: grey, flexGrow: 1, height: 8, width: 2},
  marker: {marginRight: globalMargins.small},
}))
