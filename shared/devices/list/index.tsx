import {useNavigation} from '@react-navigation/native'
import {useEffect, useState} from 'react'
import {
  Box2,
  Button,
  LoadFailed,
  LoadingLine,
  Reloadable,
  ScrollView,
  SectionDivider,
  Text,
} from '@/common-adapters'
import {createClearBadges, createLoad} from '@/constants/actions/devices'
import {type Device, splitAndSortDevices, waitingKey} from '@/constants/devices'
import type {DevicesModals} from '@/constants/routes/devices'
import {globalMargins, globalStyles} from '@/styles'
import {useAnyErrors, useAnyWaiting, useDispatch, useSelector} from '@/util/container'
import {useDepChangeEffect} from '@/util/hooks'
import {useNavigate} from '@/util/use-navigate'
import {PaperKeyNudge} from './paper-key-nudge'
import {DeviceRow} from './row'

const Rows = ({devices}: {devices: ReadonlyArray<Device>}) =>
  devices.map((device, index) => <DeviceRow key={device.deviceID} device={device} firstItem={index === 0} />)

/** Opens by itself, once for each revocation that the user has not seen. */
const Revoked = ({devices}: {devices: ReadonlyArray<Device>}) => {
  const isNew = useSelector(state => state.devices.isNew)
  const unseen = devices.filter(({deviceID}) => isNew.has(deviceID)).length
  const [expanded, setExpanded] = useState(unseen > 0)
  useEffect(() => {
    if (unseen > 0) setExpanded(true)
  }, [unseen])
  return (
    <>
      <SectionDivider
        collapsed={!expanded}
        label="Revoked devices"
        onToggleCollapsed={() => setExpanded(!expanded)}
      />
      {expanded && (
        <>
          <Text center style={padded} type="BodySmall">
            Revoked devices are no longer able to access your Zarnith account.
          </Text>
          <Rows devices={devices} />
        </>
      )}
    </>
  )
}

const Devices = ({onReload}: {onReload: () => void}) => {
  const {open} = useNavigate()
  const {active, revoked} = splitAndSortDevices(useSelector(({devices}) => devices.deviceMap))
  const waiting = useAnyWaiting(waitingKey)
  const error = useAnyErrors(waitingKey)
  const showPaperKeyNudge = active.length > 0 && !active.some(({type}) => type === 'backup')
  const add = (props: DevicesModals['deviceAdd']) => open({props, selected: 'deviceAdd'})
  return (
    <>
      <ScrollView style={globalStyles.flexOne}>
        <Box2 fullWidth direction="vertical" gap="small" style={padded}>
          <Button fullWidth label="Add a device or paper key" onClick={() => add({})} />
          {showPaperKeyNudge && <PaperKeyNudge onClick={() => add({highlight: ['paper key']})} />}
        </Box2>
        {error && !waiting && <LoadFailed error={error} what="your devices" onRetry={onReload} />}
        <Rows devices={active} />
        {active.length > 0 && <Revoked devices={revoked} />}
      </ScrollView>
      {waiting && <LoadingLine />}
    </>
  )
}

export const ReloadableDevices = () => {
  const dispatch = useDispatch()
  const isEmpty = useSelector(({devices}) => devices.deviceMap.size === 0)
  const load = () => dispatch(createLoad())
  useEffect(() => () => void dispatch(createClearBadges()), [dispatch])
  // Another device has added or revoked one. Loading counts as having seen that, and takes the badge away.
  const navigation = useNavigation()
  const news = useSelector(
    ({config, notifications}) => config.appFocused && notifications.navBadges.get('tabs.devicesTab')
  )
  useDepChangeEffect(() => {
    if (news && navigation.isFocused()) load()
  }, [news])
  return (
    <Reloadable reloadOnMount errorFilter={() => isEmpty} waitingKeys={waitingKey} onReload={load}>
      <Devices onReload={load} />
    </Reloadable>
  )
}
ReloadableDevices.navigationOptions = {title: 'Devices'}

const padded = {padding: globalMargins.small}
