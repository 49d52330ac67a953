import {useLayoutEffect} from 'react'
import {
  BackLock,
  Box2,
  Button,
  ErrorLine,
  HeaderLeftCancel,
  LoadFailed,
  Modal,
  Text,
  useLock,
} from '@/common-adapters'
import {createRevoke} from '@/constants/actions/devices'
import {createNavUpToScreen} from '@/constants/actions/route-tree'
import {getDevice} from '@/constants/devices'
import {rekeyGetRevokeWarningRpcPromise} from '@/constants/protocol/zarnith1'
import type {RouteOptions, ScreenProps} from '@/constants/routes/route-table'
import {borderRadius, globalMargins, styleSheetCreate} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import {useDialogCall} from '@/util/use-dialog-call'
import {useLoad} from '@/util/use-load'
import {useNavigate} from '@/util/use-navigate'
import {DeviceIcon} from './device-icon'

const EndangeredTLFList = ({folders}: {folders: ReadonlyArray<{name: string}>}) => {
  const styles = useStyles()
  return (
    <>
      <Text center type="Body">
        You may lose access to these folders forever:
      </Text>
      <Box2 fullWidth direction="vertical" gap="xtiny" style={styles.folders}>
        {folders.map(({name}) => (
          <Text key={name} selectable type="BodySemibold">{`• ${name}`}</Text>
        ))}
      </Box2>
    </>
  )
}

type Props = ScreenProps<'deviceRevoke'> | ScreenProps<'removeDevice'>

const lists = ['devicesRoot', 'settingsTabs.devicesTab'] as const

/** Nothing can be revoked until the service has said which folders would be lost with it. */
export const DeviceRevoke = ({navigation, route}: Props) => {
  const {deviceID} = route.params
  const styles = useStyles()
  const dispatch = useDispatch()
  const {close} = useNavigate()
  const device = useSelector(state => getDevice(state, deviceID))
  const actingDevice = useSelector(({config}) => config.deviceID)
  const warning = useLoad(
    () => rekeyGetRevokeWarningRpcPromise({actingDevice, targetDevice: deviceID}),
    deviceID
  )
  const folders = warning.data?.endangeredTLFs ?? []
  const {error, submit, waiting} = useDialogCall(
    () => createRevoke({deviceID}),
    () => {
      for (const name of lists) dispatch(createNavUpToScreen({name}))
      close()
    }
  )
  const isShut = useLock(waiting)
  useLayoutEffect(() => {
    const options: RouteOptions = {
      headerLeft: props => <HeaderLeftCancel {...props} canGoBack={!isShut} onPress={navigation.goBack} />,
    }
    navigation.setOptions(options)
  }, [isShut, navigation])
  return (
    <Modal
      footer={{
        // At the foot, where no second tap on the button that has led here answers the question.
        content: (
          <Box2 fullWidth direction="vertical" gap="tiny">
            <ErrorLine center error={error} />
            <Button
              fullWidth
              disabled={!warning.data}
              label="Yes, delete it"
              type="Danger"
              waiting={waiting}
              onClick={() => submit()}
            />
            <Button fullWidth disabled={isShut} label="Cancel" type="Dim" onClick={close} />
          </Box2>
        ),
        hideBorder: true,
      }}
      scrollViewContainerStyle={styles.page}
    >
      {isShut && <BackLock />}
      <Box2 alignItems="center" direction="vertical" gap="xtiny">
        <DeviceIcon revoking device={device} size={64} />
        <Text center style={styles.struck} type="BodySemibold">
          {device.name}
        </Text>
      </Box2>
      <Text center type="Header">
        Are you sure you want to revoke{' '}
        {device.currentDevice ? 'your current device' : <Text type="HeaderItalic">{device.name}</Text>}?
      </Text>
      {folders.length > 0 && <EndangeredTLFList folders={folders} />}
      {warning.error && <LoadFailed error={warning.error} what="the side effects" onRetry={warning.reload} />}
      {warning.loading && (
        <Text center type="BodySmallItalic">
          Calculating any side effects...
        </Text>
      )}
    </Modal>
  )
}

const useStyles = styleSheetCreate(colors => ({
  folders: {borderColor: colors.black_10, borderRadius, borderWidth: 1, padding: globalMargins.small},
  page: {gap: globalMargins.small, padding: globalMargins.medium},
  struck: {color: colors.redDarkOrRed, textDecorationLine: 'line-through'},
}))
