import {Box2, Icon, SpokenTitle, Text} from '@/common-adapters'
import {DeviceIcon} from '@/devices/device-icon'
import {globalMargins, styleSheetCreate, useColors} from '@/styles'
import {useSelector} from '@/util/container'

const Words = ({children}: {children: string}) => (
  <Text center style={useStyles().white} type="BodySemibold">
    {children}
  </Text>
)

/** For a phone that authorizes another device. */
export const ReadyToAuthorize = () => {
  const styles = useStyles()
  const name = useSelector(({config}) => config.deviceName)
  const number = useSelector(
    ({config, devices}) => devices.deviceMap.get(config.deviceID)?.deviceNumberOfType ?? 0
  )
  return (
    <SpokenTitle style={styles.row}>
      <Words>Ready to authorize using</Words>
      <DeviceIcon device={{deviceNumberOfType: number, type: 'mobile'}} size={32} />
      <Words>{`${name}.`}</Words>
    </SpokenTitle>
  )
}

/** For a new phone: what to do on the device that authorizes it. */
export const WhereToGo = () => {
  const styles = useStyles()
  const {whiteOrWhite} = useColors()
  const other = useSelector(({provision}) => provision.codePageOtherDevice)
  const isPhone = other.type === 'mobile'
  return (
    <Box2 direction="vertical" gap="xtiny">
      <SpokenTitle style={styles.row}>
        <Words>On</Words>
        <DeviceIcon device={other} size={32} />
        <Words>{`${other.name}, go to${isPhone ? '' : ' Devices'}`}</Words>
      </SpokenTitle>
      {isPhone && (
        <Box2 direction="horizontal" style={styles.row}>
          <Icon color={whiteOrWhite} type="iconfont-nav-2-hamburger" />
          <Icon color={whiteOrWhite} sizeType="Small" type="iconfont-arrow-right" />
          <Words>Devices</Words>
        </Box2>
      )}
      <Words>and authorize a new phone.</Words>
    </Box2>
  )
}

const useStyles = styleSheetCreate(colors => ({
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: globalMargins.tiny,
    justifyContent: 'center',
  },
  white: {color: colors.whiteOrWhite},
}))
