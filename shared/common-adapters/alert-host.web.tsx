/*
 * Draws the alert that the open-alerts store currently holds, or nothing when there is none. The
 * store tells this component about changes, and a press on a button closes the alert there and
 * then runs the button's own handler.
 */
import {useSyncExternalStore} from 'react'
import {type AlertButton, Modal, Pressable} from 'react-native'
import {closeAlert, shownAlert, subscribeToAlerts} from '@/platform/open-alerts'
import {globalMargins, styleSheetCreate} from '@/styles'
import {Box2} from './box'
import {Text} from './text'

/** Draws alerts as an Android phone does. */
export const AlertHost = () => {
  const styles = useStyles()
  // React compares snapshots by identity, so `shownAlert` must return the same object until the
  // alert changes, or it would draw again endlessly.
  const alert = useSyncExternalStore(subscribeToAlerts, shownAlert)
  if (!alert) return null
  const press = (button: AlertButton) => {
    // Closing comes first: a handler that opens another alert would otherwise have that one closed
    // by the same press.
    closeAlert()
    button.onPress?.()
  }
  // Buttons are keyed by their text, so the texts within one alert have to differ.
  return (
    <Modal transparent animationType="fade">
      <Box2 direction="vertical" centerChildren style={styles.cover}>
        <Box2 direction="vertical" gap="small" style={styles.card}>
          {alert.title && <Text type="Header">{alert.title}</Text>}
          {alert.message && <Text type="Body">{alert.message}</Text>}
          <Box2 direction="horizontal" gap="xtiny" style={styles.buttons}>
            {alert.buttons.map(button => (
              <Pressable key={button.text} role="button" style={styles.button} onPress={() => press(button)}>
                <Text type="BodySemiboldLink">{button.text}</Text>
              </Pressable>
            ))}
          </Box2>
        </Box2>
      </Box2>
    </Modal>
  )
}

/**
 * The card takes 85% of the width up to 400: a window 400 wide gives 340, and from about 471 the
 * limit holds.
 */
const useStyles = styleSheetCreate(colors => ({
  button: {paddingHorizontal: globalMargins.xsmall, paddingVertical: globalMargins.tiny},
  buttons: {alignSelf: 'flex-end', flexWrap: 'wrap', justifyContent: 'flex-end'},
  card: {
    backgroundColor: colors.white,
    borderRadius: globalMargins.small,
    maxWidth: 400,
    padding: globalMargins.medium,
    width: '85%',
  },
  cover: {backgroundColor: colors.black_50OrBlack_60, flex: 1},
}))
