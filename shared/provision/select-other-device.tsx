import {Box2, Icon, ListItem2, LoadingLine, Text} from '@/common-adapters'
import {createStartAccountReset} from '@/constants/actions/autoreset'
import {createSubmitDeviceSelect} from '@/constants/actions/provision'
import {deviceKindNames} from '@/constants/devices'
import type {ProvisionDevice} from '@/constants/provision'
import {DeviceIcon} from '@/devices/device-icon'
import {SignupScreen} from '@/login/frame'
import {globalMargins, padding, styleSheetCreate} from '@/styles'
import {useSelector} from '@/util/container'
import {useNavigate} from '@/util/use-navigate'
import {useQuestion} from './use-question'

interface Props {
  devices: ReadonlyArray<ProvisionDevice>
  onResetAccount: () => void
  onSelect: (id: string) => void
  passwordRecovery?: boolean
  waiting: boolean
}

const Lines = ({below, title}: {below: string; title: string}) => (
  <Box2 direction="vertical">
    <Text type="BodySemibold">{title}</Text>
    <Text type="BodySmall">{below}</Text>
  </Box2>
)

/** With which of their devices or paper keys will the user prove who they are? */
export const SelectOtherDevice = ({devices, onResetAccount, onSelect, passwordRecovery, waiting}: Props) => {
  const {close} = useNavigate()
  const styles = useStyles()
  return (
    <SignupScreen
      noBackground
      contentContainerStyle={styles.list}
      title={passwordRecovery ? 'Recover password' : 'Authorize this device'}
      onBack={close}
    >
      {waiting && <LoadingLine />}
      <Box2 direction="vertical" gap="tiny" style={styles.question}>
        {!passwordRecovery && (
          <Text center type="Body">
            For security reasons, you need to authorize this phone with another device or a paper key.
          </Text>
        )}
        <Text center type="BodySemibold">
          Which do you have handy?
        </Text>
      </Box2>
      {devices.map((device, index) => (
        <ListItem2
          key={device.id}
          body={<Lines below={deviceKindNames[device.type]} title={device.name} />}
          firstItem={index === 0}
          icon={<DeviceIcon device={device} size={32} />}
          type="Small"
          onClick={() => onSelect(device.id)}
        />
      ))}
      <Text style={styles.or} type="BodySmall">
        or
      </Text>
      <ListItem2
        firstItem
        body={<Lines below="Reset your account" title="I lost all my devices/paper keys" />}
        icon={<Icon type="icon-skull-32" />}
        type="Small"
        onClick={onResetAccount}
      />
    </SignupScreen>
  )
}

export const SelectOtherDeviceContainer = () => {
  const devices = useSelector(({provision}) => provision.devices)
  const username = useSelector(({provision}) => provision.username)
  const {answer, waiting} = useQuestion()
  return (
    <SelectOtherDevice
      devices={devices}
      waiting={waiting}
      onResetAccount={() => answer(createStartAccountReset({skipPassword: false, username}))}
      onSelect={id => answer(createSubmitDeviceSelect({id}))}
    />
  )
}

const useStyles = styleSheetCreate(colors => ({
  list: {alignItems: 'stretch', gap: 0, padding: 0},
  or: {backgroundColor: colors.blueGrey, ...padding(globalMargins.tiny, globalMargins.small)},
  question: {padding: globalMargins.small, paddingVertical: globalMargins.medium},
}))
