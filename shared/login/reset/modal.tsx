import {useEffect} from 'react'
import {Keyboard} from 'react-native'
import {ErrorBanner, Icon, ModalLayer, SafeAreaView, Text} from '@/common-adapters'
import {createCancelReset, createPutOffReset} from '@/constants/actions/autoreset'
import {cancelResetWaitingKey} from '@/constants/autoreset'
import {globalStyles, styleSheetCreate} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import {formatDurationForAutoreset} from '@/util/format-duration'
import {centered, SignupScreen} from '../frame'
import {useTimeLeft} from './use-time-left'

/** Covers the app while somebody, who may not be its user, is about to reset the account. */
export const ResetModal = () => {
  const styles = useStyles()
  const dispatch = useDispatch()
  const error = useSelector(({autoreset}) => autoreset.error)
  const timeLeft = useTimeLeft()
  const cancel = () => dispatch(createCancelReset())
  const putOff = () => dispatch(createPutOffReset())
  // It may come in the middle of a word.
  useEffect(() => Keyboard.dismiss(), [])
  return (
    <ModalLayer style={styles.layer}>
      <SafeAreaView style={globalStyles.flexOne}>
        <SignupScreen
          noBackground
          banners={<ErrorBanner error={error} />}
          buttons={[
            {
              label: 'Cancel account reset',
              onClick: cancel,
              type: 'Danger',
              waitingKey: cancelResetWaitingKey,
            },
            ...(error ? [{label: 'Not now', onClick: putOff, type: 'Dim'} as const] : []),
          ]}
          contentContainerStyle={centered}
          title="Account reset initiated"
        >
          <Icon type="icon-skull-64" />
          <Text center type="BodySemibold">
            {timeLeft > 0
              ? `This account will reset in ${formatDurationForAutoreset(timeLeft)}.`
              : 'This account is eligible to be reset.'}
          </Text>
          <Text center type="Body">
            But... it looks like you’re already logged in. Congrats! You should cancel the reset, since
            clearly you have access to your devices.
          </Text>
        </SignupScreen>
      </SafeAreaView>
    </ModalLayer>
  )
}

const useStyles = styleSheetCreate(colors => ({
  layer: {backgroundColor: colors.white},
}))
