/*
 * Draws a device's history as a column of markers, one for each event whose time is known.
 */
import {Box2, Text, TimelineMarker} from '@/common-adapters'
import type {Device} from '@/constants/devices'
import {globalMargins} from '@/styles'
import {formatTimeForDeviceTimeline, formatTimeRelativeToNow} from '@/util/format-time'

/**
 * Gives false for an absent or empty name, so the entry leaves out its second line.
 */
const by = (name?: string) =>
  !!name && (
    <>
      by <Text type="BodySmallItalic">{name}</Text>
    </>
  )

/** What has happened to a device, the latest first. */
export const Timeline = ({device}: {device: Device}) => {
  // The order here is the order on screen; nothing is sorted by time. A device that was never
  // revoked gets 0 for it and loses that entry, so 'Last used' comes first, with idx 0 and max 1.
  const events = [
    {detail: by(device.revokedByName), time: device.revokedAt ?? 0, what: 'Revoked'},
    {detail: formatTimeRelativeToNow(device.lastUsed), time: device.lastUsed, what: 'Last used'},
    {detail: by(device.provisionerName), time: device.created, what: 'Added'},
  ].filter(({time}) => time > 0)
  return (
    <Box2 alignSelf="center" direction="vertical">
      {events.map(({detail, time, what}, index) => (
        <Box2 key={what} fullWidth alignItems="stretch" direction="horizontal">
          <TimelineMarker
            idx={index}
            max={events.length - 1}
            type={what === 'Revoked' ? 'closed' : undefined}
          />
          <Box2 direction="vertical" style={entry}>
            <Text type="Body">{`${what} ${formatTimeForDeviceTimeline(time)}`}</Text>
            {detail && <Text type="BodySmall">{detail}</Text>}
          </Box2>
        </Box2>
      ))}
    </Box2>
  )
}

const entry = {paddingVertical: globalMargins.tiny}
