import {Box2, Button, Meta, ScrollView, Text} from '@/common-adapters'
import {createShowRevokePage} from '@/constants/actions/devices'
import {getDevice, splitAndSortDevices} from '@/constants/devices'
import type {ScreenProps} from '@/constants/routes/route-table'
import {globalMargins, useColors} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import {DeviceIcon} from './device-icon'
import {Timeline} from './timeline'

const kinds = {backup: 'Paper key', desktop: 'Computer', mobile: 'Device'} as const

export const DevicePage = ({route}: ScreenProps<'devicePage'>) => {
  const {deviceID} = route.params
  const colors = useColors()
  const dispatch = useDispatch()
  const device = useSelector(state => getDevice(state, deviceID))
  const isLast = splitAndSortDevices(useSelector(({devices}) => devices.deviceMap)).active.length <= 1
  return (
    <ScrollView contentContainerStyle={page}>
      <Box2 alignItems="center" direction="vertical" gap="xtiny">
        <DeviceIcon device={device} size={96} />
        <Text center type="Header">
          {device.name}
        </Text>
        {device.currentDevice && <Text type="BodySemibold">Current device</Text>}
        {!!device.revokedAt && <Meta backgroundColor={colors.red} style={tag} title="revoked" />}
        <Text type="BodySmall">{kinds[device.type]}</Text>
      </Box2>
      <Timeline device={device} />
      <Box2 fullWidth direction="vertical" gap="tiny">
        {!device.revokedAt && (
          <Button
            fullWidth
            disabled={isLast}
            label={`Revoke this ${kinds[device.type].toLowerCase()}`}
            type="Danger"
            onClick={() => dispatch(createShowRevokePage({deviceID}))}
          />
        )}
        {isLast && (
          <Text center type="BodySmall">
            You can't revoke your last device.
          </Text>
        )}
      </Box2>
    </ScrollView>
  )
}

const page = {gap: globalMargins.medium, padding: globalMargins.medium}
const tag = {alignSelf: 'center'} as const
