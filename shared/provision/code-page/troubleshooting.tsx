import type {ReactNode} from 'react'
import {Box2, ClickableBox, Icon, ProgressIndicator, Text, useBackPress} from '@/common-adapters'
import {createBackToDeviceList} from '@/constants/actions/provision'
import {DeviceIcon} from '@/devices/device-icon'
import {SignupScreen} from '@/login/frame'
import {borderRadius, globalMargins, globalStyles, styleSheetCreate, useColors} from '@/styles'
import {useSelector} from '@/util/container'
import {useQuestion} from '../use-question'

interface BigButtonProps {
  icon: ReactNode
  mainText: string
  onClick: () => void
  subText: string
}

const BigButton = ({icon, mainText, onClick, subText}: BigButtonProps) => {
  const styles = useStyles()
  return (
    <ClickableBox role="button" style={styles.button} onClick={onClick}>
      <Box2 centerChildren direction="vertical" style={styles.icon}>
        {icon}
      </Box2>
      <Box2 direction="vertical" gap="xtiny" style={globalStyles.flexOne}>
        <Text type="Body">{mainText}</Text>
        <Text type="BodySmall">{subText}</Text>
      </Box2>
    </ClickableBox>
  )
}

/** For a user who has picked this very phone, as it was before it lost its keys, to authorize it. */
export const Troubleshooting = ({mode, onCancel}: {mode: 'QR' | 'text'; onCancel: () => void}) => {
  const colors = useColors()
  const other = useSelector(({provision}) => provision.codePageOtherDevice)
  const username = useSelector(({provision}) => provision.username)
  const {answer, waiting} = useQuestion()
  useBackPress(onCancel)
  return (
    <SignupScreen noBackground title="Troubleshooting" onBack={onCancel}>
      <Text center type="Body">
        This appears to be a new phone. Perhaps you restored from a backup or uninstalled Zarnith. Either way,
        Zarnith keys aren’t backed up, so this is now a totally new device.
      </Text>
      <Text center type="BodySemibold">
        How do you want to proceed?
      </Text>
      <BigButton
        icon={<DeviceIcon device={other} size={64} />}
        mainText={`I have my old "${other.name}," let me use it to authorize.`}
        subText={`Back to ${mode} code`}
        onClick={onCancel}
      />
      <BigButton
        icon={
          waiting ? <ProgressIndicator /> : <Icon color={colors.blue} sizeType="Big" type="iconfont-reply" />
        }
        mainText="I'll use a different device, or reset my account."
        subText="Back to list"
        onClick={() => answer(createBackToDeviceList({username}))}
      />
    </SignupScreen>
  )
}

const useStyles = styleSheetCreate(colors => ({
  button: {
    alignItems: 'center',
    borderColor: colors.black_10,
    borderRadius,
    borderWidth: 1,
    flexDirection: 'row',
    gap: globalMargins.small,
    padding: globalMargins.small,
    width: '100%',
  },
  icon: {height: 64, width: 64},
}))
