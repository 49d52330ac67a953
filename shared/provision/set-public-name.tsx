import {useState} from 'react'
import {ErrorBanner, NewInput, Text} from '@/common-adapters'
import {createSubmitDeviceName} from '@/constants/actions/provision'
import {
  cleanDeviceName,
  deviceNameInstructions,
  isValidDeviceName,
  maxDeviceNameLength,
} from '@/constants/device-name'
import {isLargeScreen} from '@/constants/platform'
import {defaultDevicename} from '@/constants/signup'
import {DeviceIcon} from '@/devices/device-icon'
import {SignupScreen} from '@/login/frame'
import {globalStyles} from '@/styles'
import {useSelector} from '@/util/container'
import {useDebounce} from '@/util/debounce'
import {useNavigate} from '@/util/use-navigate'
import {useQuestion} from './use-question'

interface Props {
  /** How many phones the account has had before this one. */
  deviceNumberOfType: number
  error: string
  initialName?: string
  onBack: () => void
  onSubmit: (name: string) => void
  placeholder?: string
  /** There is no way back while the name is on its way. */
  waiting: boolean
}

/** A whole screen on which the user names this phone. */
export const SetPublicName = ({
  deviceNumberOfType,
  error,
  initialName = defaultDevicename,
  onBack,
  onSubmit,
  placeholder = 'Pick a device name',
  waiting,
}: Props) => {
  const [name, setName] = useState(initialName)
  // Every name is too short at first, and many end in a space for a moment.
  const [hasPaused, setHasPaused] = useState(false)
  const notePause = useDebounce(() => setHasPaused(true), 1000)
  const isValid = isValidDeviceName(name)
  const isFaulted = hasPaused && name !== '' && !isValid
  const submit = () => {
    if (isValid && !waiting) onSubmit(name)
  }
  return (
    <SignupScreen
      banners={<ErrorBanner error={error} />}
      buttons={[{disabled: !isValid, label: 'Continue', onClick: submit, type: 'Success', waiting}]}
      isLocked={waiting}
      title="Name this device"
      onBack={onBack}
    >
      <DeviceIcon device={{deviceNumberOfType, type: 'mobile'}} size={isLargeScreen ? 96 : 64} />
      <NewInput
        autoFocus
        selectTextOnFocus
        containerStyle={globalStyles.fullWidth}
        disabled={waiting}
        error={isFaulted}
        maxLength={maxDeviceNameLength}
        placeholder={placeholder}
        value={name}
        onChangeText={text => {
          setName(cleanDeviceName(text))
          setHasPaused(false)
          notePause()
        }}
        onEnterKeyDown={submit}
      />
      <Text center type={isFaulted ? 'BodySmallError' : 'BodySmall'}>
        {isFaulted
          ? deviceNameInstructions
          : 'Your device name will be public and can not be changed in the future.'}
      </Text>
    </SignupScreen>
  )
}

export const PublicNameContainer = () => {
  const {close} = useNavigate()
  const phones = useSelector(({provision}) => provision.devices).filter(({type}) => type === 'mobile')
  const {answer, error, waiting} = useQuestion()
  return (
    <SetPublicName
      deviceNumberOfType={Math.max(-1, ...phones.map(phone => phone.deviceNumberOfType)) + 1}
      error={error}
      waiting={waiting}
      onBack={close}
      onSubmit={name => answer(createSubmitDeviceName({name}))}
    />
  )
}
