import {Box2, Icon, Modal, Text, WaitingButton} from '@/common-adapters'
import {createRejectPermissions, createRequestPermissions} from '@/constants/actions/push'
import {permissionsRequestingWaitingKey} from '@/constants/push'
import {globalMargins, styleSheetCreate} from '@/styles'
import type {Action} from '@/util/action'
import {useDispatch} from '@/util/container'
import {useNavigate} from '@/util/use-navigate'

export const PushPrompt = () => {
  const styles = useStyles()
  const dispatch = useDispatch()
  const {close} = useNavigate()
  const answer = (action: Action) => {
    dispatch(action)
    // It may lie above a share, or a form half filled in.
    close()
  }
  return (
    <Modal
      footer={{
        content: (
          <WaitingButton
            fullWidth
            label="Allow notifications"
            type="Success"
            waitingKey={permissionsRequestingWaitingKey}
            onClick={() => answer(createRequestPermissions())}
          />
        ),
        hideBorder: true,
      }}
      header={{
        hideBorder: true,
        rightButton: (
          <Text negative standsAlone type="BodyBig" onClick={() => answer(createRejectPermissions())}>
            Skip
          </Text>
        ),
        style: styles.blue,
        title: (
          <Text center negative lineClamp={1} type="Header">
            Allow notifications
          </Text>
        ),
      }}
      mobileStyle={styles.blue}
    >
      <Box2 centerChildren fullWidth direction="vertical" gap="small" style={styles.body}>
        <Icon style={styles.picture} type="illustration-turn-on-notifications" />
        <Text center negative type="BodySemibold">
          Notifications are very important.
        </Text>
        <Text center negative type="Body">
          Your device might need to be contacted, for example if you install Zarnith on another device. This
          is a crucial security setting.
        </Text>
      </Box2>
    </Modal>
  )
}

const useStyles = styleSheetCreate(colors => ({
  blue: {backgroundColor: colors.blue},
  body: {flexGrow: 1, padding: globalMargins.small},
  picture: {maxWidth: '100%'},
}))
