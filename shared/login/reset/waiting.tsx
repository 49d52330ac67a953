import {useEffect, useState} from 'react'
import {Banner, ProgressIndicator, Text} from '@/common-adapters'
import {createResetAccount} from '@/constants/actions/autoreset'
import {createPopStack} from '@/constants/actions/route-tree'
import {enterPipelineWaitingKey} from '@/constants/autoreset'
import type {ScreenProps} from '@/constants/routes/route-table'
import {useAnyWaiting, useDispatch, useEvent} from '@/util/container'
import {formatDurationForAutoreset} from '@/util/format-duration'
import {useNavigate} from '@/util/use-navigate'
import {ResetScreen} from './screen'
import {useTimeLeft} from './use-time-left'

const Countdown = () => {
  const {replace} = useNavigate()
  const timeLeft = useTimeLeft()
  const isOver = timeLeft <= 0
  const goOn = useEvent(() => replace('resetEnterPassword'))
  useEffect(() => {
    if (isOver) goOn()
  }, [goOn, isOver])
  const time = isOver ? 'a bit' : formatDurationForAutoreset(timeLeft)
  return (
    <>
      <Text center type="Header">{`Check back in ${time}`}</Text>
      <Text center type="Body">
        {`The reset has been initiated. For security reasons, nothing will happen in the next ${time}. We will notify you once you can proceed with the reset.`}
      </Text>
    </>
  )
}

/** First for the user to follow a link, then for the time in which the account's owner can object. */
export const Waiting = ({route}: ScreenProps<'resetWaiting'>) => {
  const dispatch = useDispatch()
  const isStarted = !!route.params?.pipelineStarted
  const [hasAskedAgain, setHasAskedAgain] = useState(false)
  const isSending = useAnyWaiting(enterPipelineWaitingKey) && hasAskedAgain
  const sendAgain = () => {
    dispatch(createResetAccount())
    setHasAskedAgain(true)
  }
  return (
    <ResetScreen
      banners={hasAskedAgain && !isSending && !isStarted && <Banner color="green">Instructions sent.</Banner>}
      buttons={[{label: 'Close', onClick: () => dispatch(createPopStack()), type: 'Dim'}]}
      icon={isStarted ? 'iconfont-wave-2' : 'iconfont-mailbox'}
    >
      {isStarted ? (
        <Countdown />
      ) : (
        <>
          <Text center type="Header">
            Check your email or phone.
          </Text>
          <Text center type="Body">
            We are sending instructions to your email address or phone number.
          </Text>
          {isSending ? (
            <ProgressIndicator />
          ) : (
            <Text standsAlone type="BodyPrimaryLink" onClick={sendAgain}>
              Send again
            </Text>
          )}
        </>
      )}
    </ResetScreen>
  )
}
