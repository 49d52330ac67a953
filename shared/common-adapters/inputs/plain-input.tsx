import {type Ref, useEffect, useId, useImperativeHandle, useLayoutEffect, useRef, useState} from 'react'
import {
  type StyleProp,
  TextInput,
  type TextInputProps,
  type TextStyle,
  useWindowDimensions,
} from 'react-native'
import logger from '@/engine/logger'
import {noteEmpty, noteTyped} from '@/router-v2/navigation'
import {globalMargins, type MarginSize, styleSheetCreate, useColors} from '@/styles'
import {Box2} from '../layout/box'
import {ClickableBox} from '../presses/clickable-box'
import {touchSlop} from '../presses/touch-slop'
import {getStyle, type TextType} from '../text/text-types'
import {focusField} from './focus-field'
import {PasteArea} from './paste-area'
import type {PasteHandler} from './paste-area-props'
import {growing, readSelection, selectText} from './select-text'
import {checkTextInfo, clampSelection, type Selection, type TextInfo} from './text-info'

/** What a reference to the component offers. */
export interface PlainInput {
  blur: () => void
  clear: () => void
  focus: () => void
  getSelection: () => Selection
  isFocused: () => boolean
  /** For an input whose owner gives the `value`. */
  setSelection: (selection: Selection) => void
  /**
   * For an input that holds its own text: replaces text and selection together. With `reflectChange` the owner
   * hears of it as if the user had typed.
   */
  transformText: (transform: (info: TextInfo) => TextInfo, reflectChange?: boolean) => void
  /** The text as the user sees it. */
  readonly value: string
}

type FieldProps = Pick<
  TextInputProps,
  | 'allowFontScaling'
  | 'aria-label'
  | 'autoCapitalize'
  | 'autoCorrect'
  | 'autoFocus'
  | 'keyboardType'
  | 'maxLength'
  | 'onEndEditing'
  | 'onKeyPress'
  | 'placeholder'
  | 'returnKeyType'
  | 'secureTextEntry'
  | 'selectTextOnFocus'
>

export interface PlainInputProps extends FieldProps {
  allowImagePaste?: boolean
  disabled?: boolean
  /** Can't be typed into: a tap calls `onFocus`, which then shows the real one. */
  dummyInput?: boolean
  /** A change that makes the text longer than this in UTF-8 is taken back. */
  maxBytes?: number
  multiline?: boolean
  onBlur?: () => void
  onChangeText?: (text: string) => void
  onEnterKeyDown?: () => void
  onFocus?: () => void
  onPasteImage?: PasteHandler
  onSelectionChange?: (selection: Selection) => void
  /** Around the text of several lines. */
  padding?: MarginSize
  ref?: Ref<PlainInput>
  rowsMax?: number
  rowsMin?: number
  style?: StyleProp<TextStyle>
  textContentType?: keyof typeof completions
  textType?: TextType
  type?: 'password' | 'text'
  /** Given, even empty, it is what the field shows; otherwise the field holds its own text. */
  value?: string
}

// What the phone offers to fill in, by the name that Android and the browser know.
const completions = {
  emailAddress: 'email',
  newPassword: 'new-password',
  none: 'off',
  oneTimeCode: 'one-time-code',
  password: 'current-password',
  telephoneNumber: 'tel',
  username: 'username',
} as const

const sizeInBytes = (text: string) => new TextEncoder().encode(text).length

const refuse = (message: string): never => {
  logger.error(message)
  throw new Error(message)
}

/** The text field that all others are built on. */
export const PlainInput = ({
  allowImagePaste,
  autoCapitalize = 'none',
  autoCorrect = false,
  disabled,
  dummyInput,
  maxBytes,
  multiline,
  onBlur,
  onChangeText,
  onEnterKeyDown,
  onFocus,
  onPasteImage,
  onSelectionChange,
  padding,
  ref,
  rowsMax,
  rowsMin = rowsMax === 1 ? 1 : 2,
  secureTextEntry,
  style,
  textContentType,
  textType = 'Body',
  type,
  value,
  ...fieldProps
}: PlainInputProps) => {
  const colors = useColors()
  const styles = useStyles()
  const {fontScale} = useWindowDimensions()
  const field = useRef<TextInput>(null)
  // The phone sizes a field by the text that React gave it, so that it always gives one.
  const [ownText, setOwnText] = useState('')
  const [written, setWritten] = useState<Selection>()
  const text = value ?? ownText
  const last = useRef<TextInfo>({selection: {end: 0, start: 0}, text})
  const shown = useRef(text)
  const id = useId()
  useLayoutEffect(() => {
    last.current.text = text
    shown.current = text
    if (!text) noteEmpty(id)
  })
  useEffect(() => () => void noteEmpty(id), [id])
  // A screen that was frozen out of sight runs this again when it comes back.
  const applied = useRef<Selection>(undefined)
  useLayoutEffect(() => {
    if (!written || written === applied.current) return
    applied.current = written
    last.current.selection = clampSelection(written, last.current.text)
    if (field.current) selectText(field.current, last.current.selection)
  }, [written])

  const write = (next: TextInfo) => {
    last.current = {...next}
    setOwnText(next.text)
    setWritten({...next.selection})
  }
  const isTooLong = (text: string) => !!maxBytes && sizeInBytes(text) > maxBytes
  /** When a typed character isn't taken, the field gets its text anew, which throws the caret to the end. */
  const keepCaret = (typed: string, {selection, text}: TextInfo) => {
    const placed = applied.current
    // By then the field has that text.
    queueMicrotask(() => {
      const isUpToOwner = shown.current === typed || applied.current !== placed
      if (!field.current || isUpToOwner) return
      const caret = shown.current.length - (text.length - selection.end)
      last.current = {
        selection: clampSelection({end: caret, start: caret}, shown.current),
        text: shown.current,
      }
      selectText(field.current, last.current.selection)
    })
  }
  const change = (next: string) => {
    const before = last.current
    if (!isTooLong(next)) {
      last.current = {selection: readSelection(field.current) ?? before.selection, text: next}
      // A search is soon typed again.
      if (fieldProps.returnKeyType !== 'search') noteTyped(id)
      setOwnText(next)
      onChangeText?.(next)
    }
    keepCaret(next, before)
  }
  const focus = () => (dummyInput ? onFocus?.() : focusField(field))

  useImperativeHandle(ref, () => ({
    blur: () => field.current?.blur(),
    clear: () => write({selection: {end: 0, start: 0}, text: ''}),
    focus,
    getSelection: () => last.current.selection,
    isFocused: () => field.current?.isFocused() ?? false,
    setSelection: selection => {
      if (value === undefined)
        refuse('Attempted to use setSelection on uncontrolled input component. Use transformText instead')
      // The owner may have given a new text in the same moment, so that the field's own is not the last word.
      last.current.selection = clampSelection(selection, last.current.text)
      setWritten({...selection})
    },
    transformText: (transform, reflectChange) => {
      if (value !== undefined)
        refuse(
          'Attempted to use transformText on controlled input component. Use props.value and setSelection instead.'
        )
      const next = transform({...last.current})
      checkTextInfo(next)
      if (isTooLong(next.text)) return
      write(next)
      if (reflectChange) onChangeText?.(next.text)
    },
    get value() {
      return last.current.text
    },
  }))

  const font = getStyle(textType, colors)
  // The phone enlarges the line with the text, but not the field around it.
  const lineHeight = (font.lineHeight ?? 0) * (fieldProps.allowFontScaling === false ? 1 : fontScale)
  const size = multiline
    ? {
        maxHeight: rowsMax && rowsMax * lineHeight,
        minHeight: rowsMin * lineHeight,
        ...(padding && {padding: globalMargins[padding]}),
      }
    : {flexShrink: 1, maxHeight: lineHeight, minHeight: lineHeight, padding: 0}
  const input = (
    <TextInput
      {...fieldProps}
      ref={field}
      autoCapitalize={autoCapitalize}
      autoComplete={textContentType && completions[textContentType]}
      autoCorrect={autoCorrect}
      // Otherwise Enter only begins a new line in a field of several.
      blurOnSubmit={multiline && onEnterKeyDown ? true : undefined}
      editable={!disabled && !dummyInput}
      multiline={multiline}
      placeholderTextColor={colors.black_35}
      secureTextEntry={secureTextEntry || type === 'password'}
      style={[font, styles.field, multiline && [styles.multiline, growing], size, style]}
      tabIndex={dummyInput ? -1 : undefined}
      underlineColorAndroid="transparent"
      value={text}
      onBlur={() => onBlur?.()}
      onChangeText={change}
      onFocus={() => onFocus?.()}
      onSelectionChange={({nativeEvent: {selection}}) => {
        const {end, start} = selection
        last.current.selection = {end: Math.max(start, end), start: Math.min(start, end)}
        onSelectionChange?.(last.current.selection)
      }}
      onSubmitEditing={() => onEnterKeyDown?.()}
    />
  )
  if (dummyInput)
    return (
      <ClickableBox
        aria-label={fieldProps.placeholder}
        hitSlop={touchSlop(lineHeight)}
        role="button"
        style={styles.dummy}
        onClick={focus}
      >
        <Box2 direction="horizontal" pointerEvents="none">
          {input}
        </Box2>
      </ClickableBox>
    )
  return allowImagePaste ? <PasteArea onPasteImage={onPasteImage}>{input}</PasteArea> : input
}

const useStyles = styleSheetCreate(colors => ({
  dummy: {flexGrow: 1},
  field: {
    backgroundColor: colors.fastBlank,
    borderWidth: 0,
    flexGrow: 1,
    minWidth: 0,
    // The frame around it shows the focus.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  multiline: {textAlignVertical: 'top'},
}))
