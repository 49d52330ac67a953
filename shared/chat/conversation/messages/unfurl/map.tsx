/*
 * Draws a shared place as a map picture that opens larger on a tap. A place shared for a while
 * also gets a bar with the age of the last position and the time left. Those two texts each keep a
 * clock through useNow, which ticks until its end has passed and then stops, so old messages in a
 * thread cost no timers.
 */
import {useState} from 'react'
import {Box, Box2, Text, useInterval} from '@/common-adapters'
import {isLivePlace, type MessageText} from '@/constants/chat'
import type {UnfurlImage as Image, UnfurlMapInfo} from '@/constants/protocol/calls/chat-records'
import {globalMargins, padding, styleSheetCreate} from '@/styles'
import {useSelector} from '@/util/container'
import {formatDurationForLocation} from '@/util/format-duration'
import {minute} from '@/util/time-units'
import {useNavigate} from '@/util/use-navigate'
import {maxWidth} from '../bounds'
import {UnfurlImage} from './image'

interface Props {
  mapInfo: UnfurlMapInfo
  media?: Image | null
  message: MessageText
  /** Shows the place outside the app. */
  url: string
}

/** A place that somebody has shared, once or for a while. */
export const UnfurlMap = ({mapInfo, media, message: {author, conversationIDKey}, url}: Props) => {
  const styles = useStyles()
  const {open} = useNavigate()
  const isAuthor = useSelector(({config}) => config.username === author)
  const {coord, isLiveLocationDone, liveLocationEndTime, time} = mapInfo
  const isLiveLocation = isLivePlace(mapInfo)
  // The popup gets plain values taken when the map is tapped, not the message itself.
  const enlarge = () => {
    const props = {author, conversationIDKey, coord, isAuthor, isLiveLocation, url}
    open({props, selected: 'chatUnfurlMapPopup'})
  }
  // The map is drawn as a still even if its media says otherwise. The keys give both clocks a
  // fresh start when a new position or end time arrives, so the age isn't counted from an old
  // reading. A finished sharing passes 0 as its end, which lies in the past: the text reads
  // "(finished)" and no timer runs.
  return (
    <Box style={styles.map}>
      {media && <UnfurlImage image={{...media, isVideo: false}} label="Map" onClick={enlarge} />}
      {!!liveLocationEndTime && (
        <Box2 direction="horizontal" style={styles.bar}>
          <Box>
            <Text type="BodyTinySemibold">Live location</Text>
            <UpdateAge key={time} time={time} />
          </Box>
          <LiveDuration key={liveLocationEndTime} endTime={isLiveLocationDone ? 0 : liveLocationEndTime} />
        </Box2>
      )}
    </Box>
  )
}

/** After that it no longer matters how old a position is. */
const stale = 240 * minute

/** The time, anew every `pace` ms until `end`. */
const useNow = (pace: number, end: number) => {
  const [now, setNow] = useState(Date.now)
  useInterval(() => setNow(Date.now()), now <= end ? pace : undefined)
  return now
}

const UpdateAge = ({time}: {time: number}) => {
  // Ticks once a minute. The last tick comes just after the limit, which makes the age exceed
  // stale and removes the line. An age of 30 seconds reads "updated just now".
  const age = useNow(minute, time + stale) - time
  if (age > stale) return null
  return (
    <Text type="BodyTiny">
      {age < minute ? 'updated just now' : `updated ${formatDurationForLocation(age)} ago`}
    </Text>
  )
}

const LiveDuration = ({endTime}: {endTime: number}) => {
  // In milliseconds, renewed each second. With an end 90 seconds ahead it counts down from 90000;
  // at zero or below the words change to "(finished)".
  const left = endTime - useNow(1000, endTime)
  return <Text type="BodyTinySemibold">{left > 0 ? formatDurationForLocation(left) : '(finished)'}</Text>
}

/**
 * The bar is as wide as the thread allows, and the hidden overflow cuts both it and the picture to
 * the map's rounded corners.
 */
const useStyles = styleSheetCreate(colors => ({
  bar: {
    ...padding(globalMargins.xtiny, globalMargins.tiny),
    backgroundColor: colors.blueGrey,
    justifyContent: 'space-between',
    marginTop: -2,
    width: maxWidth,
  },
  map: {borderRadius: globalMargins.tiny, overflow: 'hidden'},
}))
