import type {ReactNode} from 'react'
import {Box2, HeaderLink, LoadFailed, Modal, NameWithIcon, ProgressIndicator, Text} from '@/common-adapters'
import {globalMargins} from '@/styles'
import {useSelector} from '@/util/container'
import {useNavigate} from '@/util/use-navigate'
import {StepBack} from './step-back'

interface FrameProps {
  buttons?: ReactNode
  children: ReactNode
  hasFailed?: boolean
  leaveText?: string
  /** In place of closing the screen. */
  onBack?: () => void
  username: string
}

/** What all steps around one bot share: who it is, the way out, and the buttons. */
export const Frame = ({buttons, children, hasFailed, leaveText = 'Cancel', onBack, username}: FrameProps) => {
  const {close, open} = useNavigate()
  const featured = useSelector(({chat2}) => chat2.featuredBotsMap.get(username))
  const footer = (
    <Box2 fullWidth direction="vertical" gap="tiny">
      {buttons}
      {hasFailed && (
        <Text center type="BodySmallError">
          Something went wrong! Please try again, or send{' '}
          <Text underline type="BodySmallError" onClick={() => open('signupSendFeedbackLoggedIn')}>
            feedback
          </Text>
        </Text>
      )}
    </Box2>
  )
  return (
    <Modal
      footer={buttons ? {content: footer} : undefined}
      header={{
        leftButton: onBack ? <StepBack onBack={onBack} /> : <HeaderLink label={leaveText} onClick={close} />,
      }}
    >
      <Box2 direction="vertical" gap="small" style={{padding: globalMargins.small}}>
        <NameWithIcon
          horizontal
          botAlias={featured?.botAlias}
          metaOne={featured?.description && <Text type="BodySmall">{featured.description}</Text>}
          size="big"
          username={username}
        />
        {children}
      </Box2>
    </Modal>
  )
}

interface PendingProps {
  error?: Error
  reload: () => void
  what: string
}

export const Pending = ({error, reload, what}: PendingProps) =>
  error ? <LoadFailed flush error={error} what={what} onRetry={reload} /> : <ProgressIndicator type="Large" />
