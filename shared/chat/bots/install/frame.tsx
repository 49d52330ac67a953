import type {ReactNode} from 'react'
import {
  BackLock,
  Box2,
  HeaderLink,
  LoadFailed,
  Modal,
  NameWithIcon,
  ProgressIndicator,
  Text,
  useLock,
} from '@/common-adapters'
import {globalMargins} from '@/styles'
import {useSelector} from '@/util/container'
import {useNavigate} from '@/util/use-navigate'
import {StepBack} from './step-back'

interface FrameProps {
  buttons?: ReactNode
  children: ReactNode
  hasFailed?: boolean
  /** What runs can't be called back, so there is no way out and nothing to change until it has ended. */
  isLocked?: boolean
  leaveText?: string
  /** In place of closing the screen. */
  onBack?: () => void
  username: string
}

/** What all steps around one bot share: who it is, the way out, and the buttons. */
export const Frame = ({
  buttons,
  children,
  hasFailed,
  isLocked,
  leaveText = 'Cancel',
  onBack,
  username,
}: FrameProps) => {
  const {close, open} = useNavigate()
  const featured = useSelector(({chat2}) => chat2.featuredBotsMap.get(username))
  const isShut = useLock(isLocked)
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
        leftButton: isShut ? (
          <BackLock />
        ) : onBack ? (
          <StepBack onBack={onBack} />
        ) : (
          <HeaderLink label={leaveText} onClick={close} />
        ),
      }}
    >
      <Box2
        direction="vertical"
        gap="small"
        pointerEvents={isLocked ? 'none' : undefined}
        style={{padding: globalMargins.small}}
      >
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
