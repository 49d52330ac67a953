import {Box2, ListItem2, NewMeta, Text} from '@/common-adapters'
import {createShowDevicePage} from '@/constants/actions/devices'
import type {Device} from '@/constants/devices'
import {styleSheetCreate} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import {formatTimeRelativeToNow} from '@/util/format-time'
import {DeviceIcon} from '../device-icon'

const lastEvent = ({lastUsed, revokedAt}: Device) => {
  if (revokedAt) return `Revoked ${formatTimeRelativeToNow(revokedAt)}`
  return lastUsed ? `Last used ${formatTimeRelativeToNow(lastUsed)}` : 'Last used unknown'
}

export const DeviceRow = ({device, firstItem}: {device: Device; firstItem: boolean}) => {
  const styles = useStyles()
  const dispatch = useDispatch()
  const {currentDevice, deviceID, name} = device
  const isRevoked = !!device.revokedAt
  const isNew = useSelector(({devices}) => devices.isNew.has(deviceID))
  return (
    <ListItem2
      body={
        <Box2 fullWidth direction="vertical">
          <Box2 fullWidth direction="horizontal" gap="xtiny">
            <Text lineClamp={1} style={[styles.name, isRevoked && styles.struck]} type="BodySemibold">
              {name}
            </Text>
            {currentDevice && <Text type="BodySmall">(Current device)</Text>}
            {isNew && !currentDevice && <NewMeta />}
          </Box2>
          <Text type="BodySmall">{lastEvent(device)}</Text>
        </Box2>
      }
      firstItem={firstItem}
      icon={
        <DeviceIcon current={currentDevice} device={device} size={32} style={isRevoked && styles.faint} />
      }
      type="Small"
      onClick={() => dispatch(createShowDevicePage({deviceID}))}
    />
  )
}

const useStyles = styleSheetCreate(colors => ({
  faint: {opacity: 0.3},
  name: {flexShrink: 1},
  struck: {color: colors.black_50, textDecorationLine: 'line-through'},
}))
