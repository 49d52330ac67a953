import type {ReactNode} from 'react'
import type {WaitingKey} from '@/constants/waiting'
import {globalMargins, globalStyles, styleSheetCreate, useColors} from '@/styles'
import {useAnyWaiting} from '@/util/container'
import {useTicks} from '@/util/use-ticks'
import {Button} from '../buttons/button'
import {Checkbox} from '../controls/checkbox'
import {Icon, type IconType} from '../icon'
import {Box2} from '../layout/box'
import {ErrorBanner} from '../notices/error-text'
import {Text} from '../text/text'
import {Modal} from '.'
import {CancelLink} from './links'

interface ConfirmModalProps {
  confirmText?: string
  /** What the user has to accept, one by one, before the action can be confirmed. */
  consequences?: ReadonlyArray<string>
  /** Below everything else: check boxes, names and the like. */
  content?: ReactNode
  description?: ReactNode
  /** Why the last try failed. */
  error?: Error | string
  /** Between the icon and the question. */
  header?: ReactNode
  icon?: IconType
  iconColor?: string
  onCancel?: () => void
  onConfirm?: () => void
  onConfirmDeactivated?: boolean
  /** The question. It is never cut short: its end names what will be lost. */
  prompt?: ReactNode
  /** The action is under way and can't be called back. A caller that runs it under a key gives that instead. */
  waiting?: boolean
  waitingKey?: WaitingKey
}

/** Asks before something that can't be taken back. Its owner does it, and closes the screen afterwards. */
export const ConfirmModal = ({
  confirmText = 'Confirm',
  consequences = [],
  content,
  description,
  error,
  header,
  icon,
  iconColor,
  onCancel,
  onConfirm,
  onConfirmDeactivated,
  prompt,
  waiting = false,
  waitingKey = [],
}: ConfirmModalProps) => {
  const colors = useColors()
  const styles = useStyles()
  const {ticked, toggle} = useTicks()
  const hasAccepted = consequences.every(text => ticked.includes(text))
  const isUnderWay = useAnyWaiting(...[waitingKey].flat()) || waiting
  return (
    <Modal
      banners={<ErrorBanner error={error} />}
      footer={{
        content: (
          <Button
            fullWidth
            disabled={onConfirmDeactivated || !hasAccepted || !onConfirm}
            label={confirmText}
            type="Danger"
            waiting={isUnderWay}
            onClick={onConfirm}
          />
        ),
        hideBorder: true,
      }}
      header={onCancel && {leftButton: <CancelLink isLocked={isUnderWay} onClick={onCancel} />}}
    >
      {/* What is under way heeds no more changes. */}
      <Box2
        alignItems="center"
        direction="vertical"
        gap="small"
        pointerEvents={isUnderWay ? 'none' : undefined}
        style={styles.body}
      >
        {icon && <Icon color={iconColor ?? colors.black_50} sizeType="Huge" type={icon} />}
        {header}
        {typeof prompt === 'string' ? (
          <Text center style={globalStyles.fullWidth} type="HeaderBig">
            {prompt}
          </Text>
        ) : (
          prompt
        )}
        {description && (
          <Text center type="Body">
            {description}
          </Text>
        )}
        {consequences.length > 0 && (
          <Box2 fullWidth direction="vertical" gap="tiny">
            {consequences.map(text => (
              <Checkbox
                key={text}
                checked={ticked.includes(text)}
                label={text}
                onCheck={() => toggle(text)}
              />
            ))}
          </Box2>
        )}
        {content}
      </Box2>
    </Modal>
  )
}

const useStyles = styleSheetCreate(() => ({
  body: {padding: globalMargins.medium},
}))
