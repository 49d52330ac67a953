/*
 * Draws the row of controls under the input and passes each press on to its parent, to the emoji
 * page or to the recorder. What it shows depends on whether the user can write, is editing, has
 * typed something, or has a lifetime set for messages. It holds no text of its own: emoji and
 * mentions reach the input through `insertText`, and menus open through `showMenu`.
 */
import {NavigationContext} from '@react-navigation/native'
import {use} from 'react'
import {Box, Button, ClickableBox, Icon, Text} from '@/common-adapters'
import {keepFocus} from '@/common-adapters/inputs/keep-focus'
import type {ConversationIDKey} from '@/constants/chat'
import {globalMargins, globalStyles, styleSheetCreate, useColors} from '@/styles'
import {formatDurationShort} from '@/util/format-duration'
import {useNavigate} from '@/util/use-navigate'
import {AudioRecorder} from '../../audio/audio-recorder'
import type {MenuKind} from './menus'

interface Props {
  cannotWrite: boolean
  conversationIDKey: ConversationIDKey
  /**
   * Zero or less means that messages don't explode.
   */
  explodingModeSeconds: number
  hasText: boolean
  insertText: (text: string) => void
  isEditing: boolean
  onCancelEditing: () => void
  onSubmit: () => void
  previewHost: string
  showMenu: (kind: MenuKind) => void
}

/** The row below the text. */
export const Buttons = ({
  cannotWrite,
  conversationIDKey,
  explodingModeSeconds,
  hasText,
  insertText,
  isEditing,
  onCancelEditing,
  onSubmit,
  previewHost,
  showMenu,
}: Props) => {
  const colors = useColors()
  const styles = useStyles()
  const {open} = useNavigate()
  const isExploding = explodingModeSeconds > 0
  // Read from the context directly, since this gives undefined outside a navigator, where
  // `useNavigation` would throw. The optional call below relies on that.
  const page = use(NavigationContext)
  // Opens the emoji page with a callback. Picking doesn't insert at once: it waits until this page
  // has the focus again, and then puts the emoji and a space into the text, so ':tada:' goes in as
  // ':tada: '.
  const chooseEmoji = () => {
    const onPickAction = (emoji: string) => {
      // A covered page takes no focus.
      const stop = page?.addListener('focus', () => {
        // The listener removes itself on its first call; otherwise each later return to this page
        // would insert the same emoji again.
        stop?.()
        insertText(`${emoji} `)
      })
    }
    open({props: {conversationIDKey, onPickAction}, selected: 'chatChooseEmoji'})
  }
  // Without the right to write, the row keeps two grey icons that have no click handler. Otherwise
  // the text decides: with some, the submit button shows, and without any, the additions do.
  // Cancel depends on the editing alone, and the toggle for exploding messages is left out during
  // an edit.
  return (
    <Box {...keepFocus} style={styles.row}>
      {isEditing && (
        <Button small label="Cancel" style={styles.button} type="Dim" onClick={onCancelEditing} />
      )}
      {!isEditing && !cannotWrite && (
        <ExplodingToggle seconds={explodingModeSeconds} onClick={() => showMenu('exploding')} />
      )}
      {cannotWrite ? (
        <>
          <Icon color={colors.black_20} style={styles.inert} type="iconfont-emoji" />
          <Icon color={colors.black_20} style={styles.inert} type="iconfont-mention" />
        </>
      ) : (
        <>
          <Icon hint="Add an emoji" padding="tiny" type="iconfont-emoji" onClick={chooseEmoji} />
          <Icon
            hint="Mention someone"
            padding="tiny"
            type="iconfont-mention"
            onClick={() => insertText('@')}
          />
          <Box style={globalStyles.flexGrow} />
          {/* Only hidden, or its next press would pass for the rest of a double tap: short answers follow quickly. */}
          <Button
            small
            label={isEditing ? 'Save' : 'Send'}
            labelStyle={isExploding && styles.onBlack}
            style={[styles.button, isExploding && styles.black, !hasText && styles.hidden]}
            onClick={onSubmit}
          />
          {/* Only hidden, so that a recording goes on to show above a text. */}
          <Box style={[styles.additions, hasText && styles.hidden]}>
            <Icon
              hint="Add a photo or video"
              padding="tiny"
              type="iconfont-camera"
              onClick={() => showMenu('filepickerpopup')}
            />
            <AudioRecorder
              conversationIDKey={conversationIDKey}
              isEditing={isEditing}
              previewHost={previewHost}
            />
            <Icon
              hint="Add something else"
              padding="tiny"
              type="iconfont-add"
              onClick={() => showMenu('moremenu')}
            />
          </Box>
        </>
      )}
    </Box>
  )
}

/**
 * Opens the menu for lifetimes, and shows the current one in a black disc or else a timer icon.
 * The label for screen readers follows the same choice.
 */
const ExplodingToggle = ({onClick, seconds}: {onClick: () => void; seconds: number}) => {
  const styles = useStyles()
  // The formatter is given milliseconds, so 30 seconds go in as 30000. For 0 seconds the value is
  // false, which selects the timer.
  const lifetime = seconds > 0 && formatDurationShort(seconds * 1000)
  return (
    <ClickableBox
      aria-label={lifetime ? `Messages explode after ${lifetime}` : 'Make messages explode'}
      role="button"
      style={styles.toggle}
      onClick={onClick}
    >
      {lifetime ? (
        <Box style={[styles.disc, styles.black]}>
          <Text style={[styles.lifetime, styles.onBlack]} type="BodyTinyBold">
            {lifetime}
          </Text>
        </Box>
      ) : (
        <Icon type="iconfont-timer" />
      )}
    </ClickableBox>
  )
}

const centered = {alignItems: 'center', justifyContent: 'center'} as const

/**
 * `hidden` takes a control out of the layout but leaves it mounted, so its state lives on. The
 * disc is round because its radius of 14 is half of its side of 28.
 */
const useStyles = styleSheetCreate(colors => ({
  additions: {alignItems: 'center', flexDirection: 'row'},
  black: {backgroundColor: colors.black},
  button: {marginHorizontal: globalMargins.xtiny},
  disc: {...centered, borderRadius: 14, height: 28, width: 28},
  hidden: {display: 'none'},
  inert: {padding: globalMargins.tiny},
  lifetime: {fontSize: 11},
  onBlack: {color: colors.white},
  row: {alignItems: 'center', flexDirection: 'row', height: 44, paddingHorizontal: globalMargins.xtiny},
  toggle: {...centered, height: 40, width: 40},
}))
