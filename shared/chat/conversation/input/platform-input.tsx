/*
 * Lays out the text field with its buttons, menus and suggestions, and turns Enter or the button
 * into a submission. The text itself lives in the field and is reached through `input`, a ref that
 * the caller owns; here only its height, whether it is empty, the open menu and the expansion are
 * state. Each change goes first to the caller and then to the suggestions, and `submit` reads the
 * field directly.
 */
import {type RefObject, use, useId, useState} from 'react'
import {Keyboard} from 'react-native'
import Animated, {type CSSTransitionProperties, useReducedMotion} from 'react-native-reanimated'
import {Box, PlainInput, PortalHost} from '@/common-adapters'
import {isOnButton, keepFocus} from '@/common-adapters/inputs/keep-focus'
import type {PasteHandler} from '@/common-adapters/inputs/paste-area-props'
import type {ConversationIDKey} from '@/constants/chat'
import {failedTo} from '@/constants/chat/failed-to'
import {globalMargins, globalStyles, styleSheetCreate} from '@/styles'
import {useDispatch} from '@/util/container'
import {dispatchAll} from '@/util/listener'
import {askForTitles} from '../ask-for-titles'
import {MaxInputAreaContext} from '../max-input-area'
import {Buttons} from './buttons'
import {isToSend} from './enter-key'
import {ExpandToggle, expandingTime} from './expand-toggle'
import {type MenuKind, menus} from './menus'
import {useSuggestors} from './suggestors'
import {standardTransformer} from './suggestors/word'

interface Props {
  cannotWrite: boolean
  conversationIDKey: ConversationIDKey
  /** How long the next message lasts; 0 when it stays. */
  explodingModeSeconds: number
  hintText: string
  input: RefObject<PlainInput | null>
  isEditing: boolean
  onCancelEditing: () => void
  /** Tells whether the user has typed it. */
  onChangeText: (text: string) => boolean
  onSubmit: (text: string) => void
}

// One line and three lines.
const collapsed = {maxHeight: 78, minHeight: 36}
/** What stays of the conversation's height beside the expanded text. */
const besideExpanded = 106
const growing: CSSTransitionProperties = {
  transitionDuration: expandingTime,
  transitionProperty: ['maxHeight', 'minHeight'],
}

/** The box that messages are written in, with its buttons, menus and suggestions. */
export const PlatformInput = ({
  cannotWrite,
  conversationIDKey,
  explodingModeSeconds,
  hintText,
  input,
  isEditing,
  onCancelEditing,
  onChangeText,
  onSubmit,
}: Props) => {
  const styles = useStyles()
  const dispatch = useDispatch()
  // Each mounted input gets a host name of its own, so that two of them at once don't share a
  // preview.
  const previewHost = `audioSend${useId()}`
  const [expanded, setExpanded] = useState(false)
  // A change in the ref's field renders nothing, so the buttons need this as state.
  const [hasText, setHasText] = useState(false)
  const [inputHeight, setInputHeight] = useState(0)
  const [menu, setMenu] = useState<MenuKind>()
  const {checkTrigger, onTextChanged, popup} = useSuggestors({
    conversationIDKey,
    expanded,
    input,
    inputHeight,
  })
  // With 700 to share, the expanded text gets 594. With 150 only 44 would be left, less than the
  // collapsed maximum, so it gets 78 and expanding never makes it smaller.
  const room = Math.max(use(MaxInputAreaContext) - besideExpanded, collapsed.maxHeight)
  const grows = !useReducedMotion()
  // Equal limits make even an empty text fill the room. Collapsed, it grows with its lines from 36
  // to 78.
  const {maxHeight, minHeight} = expanded ? {maxHeight: room, minHeight: room} : collapsed

  const insertText = (inserted: string) => {
    input.current?.focus()
    input.current?.transformText(({selection, text}) => standardTransformer(inserted, text, selection), true)
  }
  // Enter comes here even when no Send button shows, so an empty text and a missing right to write
  // are both stopped here.
  const submit = () => {
    const text = input.current?.value
    if (!text || cannotWrite) return
    // The Send button goes away once the text is empty, and a focus on it would be lost. It
    // therefore moves to the field before `onSubmit`.
    if (isOnButton()) input.current?.focus()
    onSubmit(text)
    setExpanded(false)
  }
  const showMenu = (kind: MenuKind) => {
    Keyboard.dismiss()
    setMenu(kind)
  }
  const onPasteImage: PasteHandler = (error, files) => {
    // Comes before the error check, so whoever may not write isn't told of a failed paste either.
    if (cannotWrite) return
    if (error) return dispatchAll(dispatch, failedTo(conversationIDKey, 'paste the picture', error))
    const paths = files.flatMap(file => (!file.error && file.uri.slice('file://'.length)) || [])
    if (paths.length > 0) dispatch(askForTitles(conversationIDKey, paths))
  }

  const Menu = menu && menus[menu]
  return (
    <Box style={styles.shrinking} onLayout={({nativeEvent}) => setInputHeight(nativeEvent.layout.height)}>
      {!cannotWrite && popup}
      {Menu && (
        <Menu
          conversationIDKey={conversationIDKey}
          focusInput={() => input.current?.focus()}
          onHidden={() => setMenu(undefined)}
        />
      )}
      <Box style={[styles.shrinking, styles.area, explodingModeSeconds > 0 && styles.areaExploding]}>
        <Animated.View style={[styles.shrinking, styles.writing, grows && growing, {maxHeight}]}>
          <PlainInput
            ref={input}
            allowImagePaste
            autoCapitalize="sentences"
            autoCorrect
            disabled={cannotWrite}
            multiline
            placeholder={hintText}
            rowsMin={1}
            style={styles.text}
            onBlur={checkTrigger}
            onChangeText={text => {
              setHasText(!!text)
              // The caller has to hear of every change, and its answer tells the suggestions
              // whether the user typed it.
              onTextChanged(onChangeText(text))
            }}
            onFocus={checkTrigger}
            onKeyPress={event => {
              if (!isToSend(event)) return
              // Without this, the Enter that sends would also put a line break into the field.
              event.preventDefault()
              submit()
            }}
            onPasteImage={onPasteImage}
            onSelectionChange={checkTrigger}
          />
          {/* Beside the text it only asks for the height: banners and a keyboard may leave less. */}
          <Animated.View style={[grows && growing, {minHeight}]}>
            <Box {...keepFocus}>
              <ExpandToggle expanded={expanded} onClick={() => setExpanded(!expanded)} />
            </Box>
          </Animated.View>
        </Animated.View>
        <Buttons
          cannotWrite={cannotWrite}
          conversationIDKey={conversationIDKey}
          explodingModeSeconds={explodingModeSeconds}
          hasText={hasText}
          insertText={insertText}
          isEditing={isEditing}
          previewHost={previewHost}
          showMenu={showMenu}
          onCancelEditing={onCancelEditing}
          onSubmit={submit}
        />
      </Box>
      <PortalHost name={previewHost} style={styles.preview} />
    </Box>
  )
}

/**
 * `writing` keeps one line's height however little room there is, and cuts off what the toggle's
 * column asks for beyond that. `preview` covers the whole box, but with 'box-none' it takes no
 * touches itself, so the input beneath stays usable.
 */
const useStyles = styleSheetCreate(colors => ({
  area: {borderColor: colors.black_10, borderTopWidth: 1},
  areaExploding: {borderColor: colors.black},
  preview: {...globalStyles.fillAbsolute, pointerEvents: 'box-none'},
  shrinking: {flexShrink: 1},
  text: {paddingHorizontal: globalMargins.tiny, paddingVertical: globalMargins.tiny},
  writing: {flexDirection: 'row', minHeight: collapsed.minHeight, overflow: 'hidden'},
}))
