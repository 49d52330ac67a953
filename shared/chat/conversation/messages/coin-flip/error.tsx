import type {ReactNode} from 'react'
import {Text} from '@/common-adapters'
import type {UICoinFlipError} from '@/constants/protocol/calls/chat-records'
import {UICoinFlipErrorTyp} from '@/constants/protocol/chat1'
import {useColors} from '@/styles'
import {useNavigate} from '@/util/use-navigate'
import {Barred} from './barred'
import {explanationURL} from './explanation'

const duplicate = (what: string) => `Duplicate ${what} received from the following participant:`

export const CoinFlipError = ({error}: {error?: UICoinFlipError | null}) => {
  switch (error?.typ) {
    case UICoinFlipErrorTyp.absentee:
      return (
        <Blame devices={error.absentee.absentees ?? []} reason="Uh oh, a participant disappeared:">
          <Text type="Body">
            {'It was likely a network problem, but they could be trying to pull a fast one. '}
            <Text type="BodyPrimaryLink" onClickURL={explanationURL}>
              Learn More
            </Text>
          </Text>
        </Blame>
      )
    case UICoinFlipErrorTyp.timeout:
      return <Text type="BodySmallError">Flip timed out before a result was obtained.</Text>
    case UICoinFlipErrorTyp.aborted:
      return <Text type="BodySmallError">Flip aborted before a result was obtained.</Text>
    case UICoinFlipErrorTyp.dupreg:
      return <Blame devices={[error.dupreg]} reason={duplicate('registration')} />
    case UICoinFlipErrorTyp.dupcommitcomplete:
      return <Blame devices={[error.dupcommitcomplete]} reason={duplicate('commitment list')} />
    case UICoinFlipErrorTyp.dupreveal:
      return <Blame devices={[error.dupreveal]} reason={duplicate('secret reveal')} />
    case UICoinFlipErrorTyp.commitmismatch:
      return (
        <Blame
          devices={[error.commitmismatch]}
          reason="Commitment mismatch from the following participant:"
        />
      )
    default:
      return <Unexpected />
  }
}

interface BlameProps {
  children?: ReactNode
  devices: ReadonlyArray<{device: string; user: string}>
  reason: string
}

const Blame = ({children, devices, reason}: BlameProps) => {
  const {redDarkOrRed} = useColors()
  return (
    <Barred>
      <Text type="Body">{reason}</Text>
      <Text selectable style={{color: redDarkOrRed}} type="BodySemibold">
        {devices.map(({device, user}) => `${user} (device: ${device})`).join(', ')}
      </Text>
      {children}
    </Barred>
  )
}

const Unexpected = () => {
  const {open} = useNavigate()
  return (
    <Text type="BodySmallError">
      {'An unexpected error occurred, unable to determine the result of the flip. '}
      <Text underline type="BodySmallError" onClick={() => open('settingsTabs.feedbackTab')}>
        Please send feedback.
      </Text>
    </Text>
  )
}
