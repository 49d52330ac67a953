import {useEffect, useState} from 'react'
import {
  BackButton,
  Box2,
  Button,
  ClickableBox,
  ErrorBanner,
  Icon,
  Modal,
  PlainInput,
  ProgressIndicator,
  Text,
} from '@/common-adapters'
import {borderRadius, globalMargins, globalStyles, styleSheetCreate, useColors} from '@/styles'
import {e164ToDisplay} from '@/util/phone-numbers'

/** A text message takes a moment to arrive. */
const resendPause = 4000

interface VerifyPhoneNumberProps {
  error: string
  onBack: () => void
  onContinue: (code: string) => void
  onResend: () => void
  /** In E.164 form. */
  phoneNumber: string
  resendWaiting: boolean
  verifyWaiting: boolean
}

/** The whole screen that takes the code of a text message, in the settings and in the signup. */
export const VerifyPhoneNumber = ({
  error,
  onBack,
  onContinue,
  onResend,
  phoneNumber,
  resendWaiting,
  verifyWaiting,
}: VerifyPhoneNumberProps) => {
  const colors = useColors()
  const styles = useStyles()
  const [code, setCode] = useState('')
  const submit = () => code && !verifyWaiting && onContinue(code)
  return (
    <Modal
      banners={<ErrorBanner error={error} />}
      footer={{
        content: (
          <Button
            fullWidth
            disabled={!code}
            label="Continue"
            type="Success"
            waiting={verifyWaiting}
            onClick={submit}
          />
        ),
        hideBorder: true,
        style: styles.blue,
      }}
      header={{
        hideBorder: true,
        leftButton: <BackButton iconColor={colors.whiteOrWhite} onClick={onBack} />,
        style: styles.blue,
        title: (
          <Text center heading style={styles.white} type="BodyBig">
            {e164ToDisplay(phoneNumber) || 'Unknown number'}
          </Text>
        ),
      }}
      mobileStyle={styles.blue}
    >
      <Box2 alignItems="center" direction="vertical" gap="small" style={styles.body}>
        <Text center style={styles.white} type="Body">
          Enter the code in the SMS you received:
        </Text>
        <Box2 fullWidth direction="horizontal">
          <PlainInput
            autoFocus
            aria-label="Code"
            keyboardType="numeric"
            style={styles.code}
            textContentType="oneTimeCode"
            textType="Header"
            value={code}
            onChangeText={setCode}
            onEnterKeyDown={submit}
          />
        </Box2>
        <Resend waiting={resendWaiting} onResend={onResend} />
      </Box2>
    </Modal>
  )
}

const Resend = ({onResend, waiting}: {onResend: () => void; waiting: boolean}) => {
  const colors = useColors()
  const styles = useStyles()
  const [isLocked, setIsLocked] = useState(true)
  useEffect(() => {
    if (!isLocked) return
    const timer = setTimeout(() => setIsLocked(false), resendPause)
    return () => clearTimeout(timer)
  }, [isLocked])
  const resend = () => {
    setIsLocked(true)
    onResend()
  }
  const isOff = isLocked || waiting
  return (
    <ClickableBox
      accessible
      aria-disabled={isOff}
      aria-label="Resend SMS"
      role="button"
      onClick={isOff ? undefined : resend}
    >
      <Box2 direction="horizontal" gap="tiny" style={[styles.resend, isOff && styles.off]}>
        <Icon color={colors.whiteOrWhite} type="iconfont-reload" />
        <Text style={styles.white} type="BodySemibold">
          Resend SMS
        </Text>
      </Box2>
      {waiting && (
        <Box2 centerChildren direction="vertical" style={globalStyles.fillAbsolute}>
          <ProgressIndicator white type="Small" />
        </Box2>
      )}
    </ClickableBox>
  )
}

const useStyles = styleSheetCreate(colors => ({
  blue: {backgroundColor: colors.blue},
  body: {padding: globalMargins.medium, paddingTop: globalMargins.xlarge},
  code: {
    backgroundColor: colors.blueDark,
    borderRadius,
    color: colors.whiteOrWhite,
    flex: 1,
    fontSize: 28,
    letterSpacing: 12,
    lineHeight: 34,
    maxHeight: 56,
    minHeight: 56,
    textAlign: 'center',
  },
  off: {opacity: 0.3},
  resend: {padding: globalMargins.xsmall},
  white: {color: colors.whiteOrWhite},
}))
