import {Box2} from '@/common-adapters/layout/box'
import {DelayedMounting} from '@/common-adapters/loading/delayed-mounting'
import {NativeImage} from '@/common-adapters/media/native-image'
import {ClickableBox} from '@/common-adapters/presses/clickable-box'
import {Text} from '@/common-adapters/text/text'
import {borderRadius, globalMargins, styleSheetCreate} from '@/styles'

interface Props {
  /** Why it goes no further; empty as long as it may. */
  failed: string
  onFeedback: () => void
  onRetry: () => void
  status: string
}

/** `Icon` would bring all other pictures along. */
const pictures = {
  loggedOut: require('../../images/icons/icon-zarnith-logo-logged-out-80.png'),
  logo: require('../../images/icons/icon-zarnith-logo-80.png'),
  wordmark: require('../../images/icons/icon-zarnith-wordmark-128-48.png'),
}

/** Fills the window until there is something to show in it. */
export const Splash = ({failed, onFeedback, onRetry, status}: Props) => {
  const styles = useStyles()
  const help = (
    <>
      <SplashButton isMain label="Reload" onClick={onRetry} />
      <SplashButton label="Send us feedback" onClick={onFeedback} />
    </>
  )
  return (
    <Box2 centerChildren direction="vertical" gap="small" style={styles.screen}>
      <NativeImage aria-hidden source={failed ? pictures.loggedOut : pictures.logo} style={styles.logo} />
      <NativeImage aria-hidden source={pictures.wordmark} style={styles.wordmark} />
      {failed ? (
        <>
          <Text center type="BodySmall">
            Oops, we had a problem communicating with our services. This might be because you lost
            connectivity.
          </Text>
          <Text center type="BodySmall">{`(${failed})`}</Text>
        </>
      ) : (
        <Text type="BodySmall">{status}</Text>
      )}
      {/* Whoever waits for long must not wait for ever, and may have something to tell. */}
      {failed ? help : <DelayedMounting delay={7000}>{help}</DelayedMounting>}
    </Box2>
  )
}

interface ButtonProps {
  isMain?: boolean
  label: string
  onClick: () => void
}

/** The kit's button brings its animations, and they aren't there yet. */
const SplashButton = ({isMain, label, onClick}: ButtonProps) => {
  const styles = useStyles()
  return (
    <ClickableBox role="button" style={[styles.button, isMain && styles.mainButton]} onClick={onClick}>
      <Text style={isMain && styles.mainLabel} type="BodySemibold">
        {label}
      </Text>
    </ClickableBox>
  )
}

const useStyles = styleSheetCreate(colors => ({
  button: {
    backgroundColor: colors.grey,
    borderRadius,
    paddingHorizontal: globalMargins.mediumLarge,
    paddingVertical: globalMargins.xsmall,
  },
  logo: {height: 80, width: 80},
  mainButton: {backgroundColor: colors.blue},
  mainLabel: {color: colors.whiteOrWhite},
  screen: {backgroundColor: colors.white, flex: 1, padding: globalMargins.mediumLarge},
  wordmark: {height: 48, width: 128},
}))
