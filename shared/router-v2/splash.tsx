import {Box2, Button, ButtonBar, DelayedMounting, Icon, Text} from '@/common-adapters'
import {globalMargins, styleSheetCreate} from '@/styles'

interface Props {
  /** Why it goes no further. */
  failed?: string
  onFeedback?: () => void
  /** Given when it is for the user to try again. */
  onRetry?: () => void
  status?: string
}

/** Fills the window until there is something to show in it. */
export const Splash = ({failed, onFeedback, onRetry, status}: Props) => {
  const styles = useStyles()
  return (
    <Box2 centerChildren direction="vertical" gap="small" style={styles.screen}>
      <Icon type={onRetry ? 'icon-zarnith-logo-logged-out-80' : 'icon-zarnith-logo-80'} />
      <Icon type="icon-zarnith-wordmark-128-48" />
      {status && <Text type="BodySmall">{status}</Text>}
      {failed && (
        <>
          <Text center type="BodySmall">
            Oops, we had a problem communicating with our services. This might be because you lost
            connectivity.
          </Text>
          <Text center type="BodySmall">{`(${failed})`}</Text>
        </>
      )}
      {onRetry && (
        <ButtonBar>
          <Button label="Reload" onClick={onRetry} />
        </ButtonBar>
      )}
      {onFeedback && (
        // Whoever waits for long may have something to tell.
        <DelayedMounting delay={onRetry ? 0 : 7000}>
          <ButtonBar>
            <Button label="Send us feedback" type="Dim" onClick={onFeedback} />
          </ButtonBar>
        </DelayedMounting>
      )}
    </Box2>
  )
}

const useStyles = styleSheetCreate(colors => ({
  screen: {backgroundColor: colors.white, flex: 1, padding: globalMargins.mediumLarge},
}))
