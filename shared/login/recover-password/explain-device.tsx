import {Icon, Text} from '@/common-adapters'
import {createRestartRecovery} from '@/constants/actions/recover-password'
import {DeviceType} from '@/constants/protocol/zarnith1'
import {useColors} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import {useNavigate} from '@/util/use-navigate'
import {centered, SignupScreen} from '../frame'

/** A device that is still signed in can change the password without knowing it. */
export const ExplainDevice = () => {
  const colors = useColors()
  const dispatch = useDispatch()
  const {close} = useNavigate()
  const device = useSelector(({recoverPassword}) => recoverPassword.explainedDevice)
  const isPhone = device?.type === DeviceType.mobile
  return (
    <SignupScreen
      noBackground
      buttons={[{label: 'Got it', onClick: close}]}
      contentContainerStyle={centered}
      title="Recover password"
      onBack={() => dispatch(createRestartRecovery())}
    >
      <Icon type={isPhone ? 'icon-phone-96' : 'icon-computer-96'} />
      <Text center type="Body">
        On <Text type="BodySemiboldItalic">{device?.name}</Text>, go to{'\n'}
        {isPhone ? (
          <Icon color={colors.black} sizeType="Small" type="iconfont-nav-2-hamburger" />
        ) : (
          'Settings'
        )}
        {' > Your account, and change your\npassword.'}
      </Text>
    </SignupScreen>
  )
}
