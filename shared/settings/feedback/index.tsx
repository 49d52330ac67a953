import type {ComponentProps} from 'react'
import {Platform} from 'react-native'
import {useStore} from 'react-redux'
import {logFileDir} from '@/constants/platform'
import type {ScreenProps} from '@/constants/routes/route-table'
import {getExtraChatLogsForLogSend, getPushTokenForLogSend} from '@/constants/settings/log-send'
import logger from '@/engine/logger'
import {appVersionCode, appVersionName, logSend, version} from '@/engine/native-module'
import type {RootState} from '@/reducers'
import {Feedback} from './form'

type Report = Parameters<ComponentProps<typeof Feedback>['onSendFeedback']>[0]

/** Goes through the phone's own module, which can send also when the service doesn't answer. */
const send = async (state: RootState, {feedback, sendLogs, sendMaxBytes}: Report) => {
  if (sendLogs) await logger.dump()
  logger.info(`Sending ${sendLogs ? 'log' : 'feedback'} to daemon`)
  const {deviceID, uid, username} = state.config
  const status = {
    appVersionCode,
    appVersionName,
    deviceID,
    mobileOsVersion: Platform.Version,
    platform: 'android',
    uid,
    username,
    version,
    ...(sendLogs && {...getExtraChatLogsForLogSend(state), ...getPushTokenForLogSend(state)}),
  }
  const id = await logSend(JSON.stringify(status), feedback, sendLogs, sendMaxBytes, logFileDir, logFileDir)
  logger.info('logSendId is', id)
}

export const useSendByPhone = () => {
  const {getState} = useStore<RootState>()
  return (report: Report) =>
    send(getState(), report).catch((error: unknown) => {
      logger.warn('err in sending logs', error)
      throw error
    })
}

export const FeedbackContainer = ({route}: ScreenProps<'settingsTabs.feedbackTab'>) => (
  <Feedback feedback={route.params?.feedback} loggedOut={false} onSendFeedback={useSendByPhone()} />
)
