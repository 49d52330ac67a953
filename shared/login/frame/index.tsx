import type {ReactNode} from 'react'
import type {StyleProp, ViewStyle} from 'react-native'
import {BackLock, Box2, Button, HeaderLink, Modal, useLock, WaitingButton} from '@/common-adapters'
import type {ButtonProps} from '@/common-adapters/buttons/button'
import type {WaitingKey} from '@/constants/waiting'
import {globalMargins, styleSheetCreate} from '@/styles'
import {InfoIcon} from './info-icon'

interface ButtonEntry extends ButtonProps {
  /** Tells it from the others. */
  label: string
  waitingKey?: WaitingKey
}

interface Props {
  banners?: ReactNode
  buttons?: ReadonlyArray<ButtonEntry>
  children?: ReactNode
  contentContainerStyle?: StyleProp<ViewStyle>
  /** What runs can't be called back, so there is no way back either, unless it never ends. */
  isLocked?: boolean
  leftActionText?: string
  /** White, and not blue-grey. */
  noBackground?: boolean
  onBack?: () => void
  onRightAction?: () => void
  rightActionLabel?: string
  /** In place of the way back. */
  showHeaderInfoicon?: boolean
  title?: string
}

/** Around every step of logging in, signing up, recovering a password and resetting an account. */
export const SignupScreen = ({
  banners,
  buttons,
  children,
  contentContainerStyle,
  isLocked,
  leftActionText = 'Back',
  noBackground,
  onBack,
  onRightAction,
  rightActionLabel,
  showHeaderInfoicon,
  title,
}: Props) => {
  const styles = useStyles()
  const isShut = useLock(isLocked)
  const bar = (
    <Box2 fullWidth direction="vertical" gap="tiny">
      {buttons?.map(({waiting, waitingKey, ...button}) =>
        waitingKey ? (
          <WaitingButton key={button.label} fullWidth waitingKey={waitingKey} {...button} />
        ) : (
          <Button key={button.label} fullWidth waiting={waiting} {...button} />
        )
      )}
    </Box2>
  )
  return (
    <Modal
      banners={banners}
      footer={buttons && {content: bar, hideBorder: true}}
      header={{
        hideBorder: !title,
        leftButton: showHeaderInfoicon ? (
          <InfoIcon padding="xtiny" />
        ) : onBack ? (
          <HeaderLink isLocked={isShut} label={leftActionText} onClick={onBack} />
        ) : (
          isShut && <BackLock />
        ),
        rightButton: rightActionLabel && <HeaderLink label={rightActionLabel} onClick={onRightAction} />,
        title,
      }}
      mobileStyle={noBackground ? styles.white : styles.blueGrey}
      scrollViewContainerStyle={[styles.body, contentContainerStyle]}
    >
      {children}
    </Modal>
  )
}

/** For content that stands in the middle of the page. */
export const centered = {justifyContent: 'center'} as const

const useStyles = styleSheetCreate(colors => ({
  blueGrey: {backgroundColor: colors.blueGrey},
  body: {alignItems: 'center', gap: globalMargins.small, padding: globalMargins.small},
  white: {backgroundColor: colors.white},
}))
