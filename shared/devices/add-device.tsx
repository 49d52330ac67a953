import {ClickableBox, LoadingLine, Text} from '@/common-adapters'
import {createShowPaperKeyPage} from '@/constants/actions/devices'
import {createAddNewDevice} from '@/constants/actions/provision'
import {type DeviceKind, getNextDeviceNumber} from '@/constants/devices'
import {isLargeScreen} from '@/constants/platform'
import {waitingKey} from '@/constants/provision'
import type {ScreenProps} from '@/constants/routes/route-table'
import {SignupScreen} from '@/login/frame'
import {borderRadius, globalMargins, styleSheetCreate} from '@/styles'
import {useAnyWaiting, useDispatch, useSafeCallback, useSelector} from '@/util/container'
import {useNavigate} from '@/util/use-navigate'
import {DeviceIcon} from './device-icon'

const choices = [
  {label: 'Add a computer', name: 'computer', type: 'desktop'},
  {label: 'Add a phone or tablet', name: 'phone', type: 'mobile'},
  {label: 'Create a paper key', name: 'paper key', type: 'backup'},
] as const

interface TileProps {
  isHighlighted: boolean
  label: string
  onClick: () => void
  type: DeviceKind
}

const Tile = ({isHighlighted, label, onClick, type}: TileProps) => {
  const styles = useStyles()
  const deviceNumberOfType = useSelector(state => getNextDeviceNumber(state, type))
  return (
    <ClickableBox role="button" style={[styles.tile, isHighlighted && styles.highlighted]} onClick={onClick}>
      <DeviceIcon device={{deviceNumberOfType, type}} size={isLargeScreen ? 96 : 64} />
      <Text type="BodySemibold">{label}</Text>
    </ClickableBox>
  )
}

export const AddDevice = ({route}: ScreenProps<'deviceAdd'>) => {
  const dispatch = useDispatch()
  const {close} = useNavigate()
  const waiting = useAnyWaiting(waitingKey)
  const add = useSafeCallback(
    (type: DeviceKind) =>
      dispatch(type === 'backup' ? createShowPaperKeyPage() : createAddNewDevice({otherDeviceType: type})),
    {onlyOnce: true}
  )
  return (
    <SignupScreen noBackground leftActionText="Cancel" title="Add a device" onBack={close}>
      {waiting && <LoadingLine />}
      <Text center type="Body">
        Protect your account by having more devices and paper keys.
      </Text>
      {choices.map(({label, name, type}) => (
        <Tile
          key={name}
          isHighlighted={!!route.params?.highlight?.includes(name)}
          label={label}
          type={type}
          onClick={() => add(type)}
        />
      ))}
    </SignupScreen>
  )
}

const useStyles = styleSheetCreate(colors => ({
  highlighted: {backgroundColor: colors.blueLighter2},
  tile: {
    alignItems: 'center',
    alignSelf: 'stretch',
    borderColor: colors.black_10,
    borderRadius,
    borderWidth: 1,
    gap: globalMargins.tiny,
    padding: globalMargins.small,
  },
}))
