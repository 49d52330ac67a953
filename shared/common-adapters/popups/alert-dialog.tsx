/*
 * Draws one open alert as a modal with its title, message and buttons. A button closes the alert
 * and then runs its own handler; the back key goes the same way through the cancel button. The
 * component keeps no state: what it shows comes from the `alert` prop, and a following alert may
 * be drawn by the same mounted dialog.
 */
import {useEffect} from 'react'
import {type AlertButton, Modal, Pressable} from 'react-native'
import {closeAlert, type shownAlert} from '@/platform/open-alerts'
import {globalMargins, styleSheetCreate} from '@/styles'
import {noteNewPage} from '@/util/second-tap'
import {useBackPress} from '../keys/use-back-press'
import {Box, Box2} from '../layout/box'
import {Text} from '../text/text'

/** Draws an alert in a browser as an Android phone does. */
export const AlertDialog = ({alert}: {alert: NonNullable<ReturnType<typeof shownAlert>>}) => {
  const styles = useStyles()
  // biome-ignore lint/correctness/useExhaustiveDependencies: The next question comes in the same place.
  useEffect(noteNewPage, [alert])
  // Closing comes first, so a handler that throws can't keep the alert open. A button without a
  // handler just closes it.
  const press = (button: AlertButton) => {
    closeAlert()
    button.onPress?.()
  }
  // Without a button of the 'cancel' style nothing happens here: an alert with a lone "OK" waits
  // for that button.
  useBackPress(() => {
    const cancel = alert.buttons.find(({style}) => style === 'cancel')
    if (cancel) press(cancel)
  })
  // Buttons are keyed by their text, so the texts within one alert must differ.
  return (
    <Modal transparent animationType="fade">
      <Box2 centerChildren direction="vertical" style={styles.cover}>
        {/* A dialog takes the focus itself, so that no button looks chosen. */}
        <Box role="alertdialog" style={styles.card} tabIndex={-1}>
          {alert.title && <Text type="Header">{alert.title}</Text>}
          {alert.message && <Text type="Body">{alert.message}</Text>}
          <Box2 direction="horizontal" style={styles.buttons}>
            {alert.buttons.map((button, index) => (
              <Pressable
                key={button.text}
                role="button"
                style={[styles.button, index === 0 && alert.buttons.length > 2 && styles.apart]}
                onPress={() => press(button)}
              >
                <Text type="BodySemiboldLink">{button.text}</Text>
              </Pressable>
            ))}
          </Box2>
        </Box>
      </Box2>
    </Modal>
  )
}

/**
 * The automatic margin takes up the free room: of three buttons the first goes to the left and two
 * stay on the right, while a pair stays together. The negative margin of the row cancels the
 * padding of the outer buttons, which lines their labels up with the text above.
 */
const useStyles = styleSheetCreate(colors => ({
  apart: {marginRight: 'auto'},
  button: {padding: globalMargins.tiny},
  buttons: {flexWrap: 'wrap', justifyContent: 'flex-end', marginHorizontal: -globalMargins.tiny},
  card: {
    backgroundColor: colors.white,
    borderRadius: globalMargins.small,
    gap: globalMargins.small,
    maxWidth: 400,
    outlineStyle: 'solid',
    outlineWidth: 0,
    padding: globalMargins.medium,
    paddingBottom: globalMargins.small,
    width: '85%',
  },
  cover: {backgroundColor: colors.black_50OrBlack_60, flex: 1},
}))
