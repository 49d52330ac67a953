/*
 * Draws a button for the country, a box for the calling code and one for the number, which share
 * one `Phone` value in state. What is typed or picked goes through the functions in ./phone, which
 * return the next `Phone`; `update` stores it and tells the owner the validated number if that may
 * have changed. Country and number depend on each other: an area code can switch the country, and
 * another country begins a new number.
 */
import {useRef, useState} from 'react'
import {globalMargins, globalStyles, styleSheetCreate, useColors} from '@/styles'
import {countryData} from '@/util/countries'
import {validateNumber} from '@/util/phone-numbers'
import {useTimeout} from '@/util/use-timers'
import {Icon} from '../../icon'
import {Box2} from '../../layout/box'
import {ProgressIndicator} from '../../loading/progress-indicator'
import {FloatingPicker} from '../../popups/floating-picker'
import {ClickableBox} from '../../presses/clickable-box'
import {Text} from '../../text/text'
import {Frame, useFramedInput} from '../frame'
import {PlainInput} from '../plain-input'
import {countryChoices, countryOfChoice} from './countries'
import {caretAfter, chooseCountry, type Phone, typeNumber, typePrefix} from './phone'

interface PhoneInputProps {
  autoFocus?: boolean
  /** May come later; until then a spinner shows. */
  defaultCountry?: string
  /** Told with every change of the number, which is empty as long as it makes no sense. */
  onChangeNumber: (e164: string, valid: boolean) => void
  /** Shows an icon that calls it, and changes nothing else. */
  onClear?: () => void
  onEnterKeyDown?: () => void
}

/** A phone number and its country, which the calling code or the area code may choose. */
export const PhoneInput = ({defaultCountry, ...props}: PhoneInputProps) => {
  const [firstCountry, setFirstCountry] = useState(defaultCountry)
  // Set while rendering, so that React renders again with it before anything shows. Only the first
  // country counts: a later default can't replace a choice or a number that is already there.
  if (!firstCountry && defaultCountry) setFirstCountry(defaultCountry)
  return firstCountry ? (
    <Fields {...props} defaultCountry={firstCountry} />
  ) : (
    <ProgressIndicator style={globalStyles.flexBoxCenter} />
  )
}

const Fields = ({
  autoFocus,
  defaultCountry,
  onChangeNumber,
  onClear,
  onEnterKeyDown,
}: PhoneInputProps & {defaultCountry: string}) => {
  const colors = useColors()
  const styles = useStyles()
  // For a territory with its own area code the number already begins with that, as with 242 for
  // BS. The owner isn't told of this first value.
  const [phone, setPhone] = useState(() => chooseCountry(undefined, defaultCountry))
  // Undefined while the picker is closed. An empty string means that it is open without a country,
  // so `visible` has to compare with undefined.
  const [picked, setPicked] = useState<string>()
  const numberField = useRef<PlainInput>(null)
  const number = useFramedInput({autoFocus, disabled: !phone.country, ref: numberField})
  const prefix = useFramedInput({})

  const update = (next: Phone) => {
    setPhone(next)
    // The same digits can make another number in another country, so a change of country counts
    // too, but not while the number is empty: from US to CA with nothing typed, the owner hears
    // nothing.
    if (next.formatted === phone.formatted && (!next.formatted || next.country === phone.country)) return
    const {e164, valid} = validateNumber(next.formatted, next.country)
    onChangeNumber(e164, valid)
  }
  // Only when the picker is gone: it gives the focus back to where it was.
  const focusNumber = useTimeout(() => numberField.current?.focus(), 0)
  const choose = (country: string) => {
    // The country that is already chosen comes back as the same object, so its number stays and
    // the owner isn't told again.
    update(chooseCountry(phone, country))
    focusNumber()
  }
  const leavePicker = () => {
    setPicked(undefined)
    // Without a country the number field is disabled, so leaving the picker mustn't end in that
    // state.
    if (!phone.country) choose(defaultCountry)
  }

  const country = countryData().get(phone.country)
  return (
    <Box2 fullWidth direction="vertical" gap="tiny">
      <ClickableBox
        aria-label="Country"
        role="button"
        style={styles.country}
        onClick={() => setPicked(phone.country)}
      >
        <Text lineClamp={1} style={styles.countryName} type="BodySemibold">
          {country
            ? `${country.emoji} ${country.name}`
            : phone.prefix
              ? '- Invalid country prefix -'
              : '- Pick a country -'}
        </Text>
        <Icon sizeType="Tiny" type="iconfont-caret-down" />
      </ClickableBox>
      <Box2 direction="horizontal" gap="tiny">
        <Frame focused={prefix.focused} style={[styles.box, styles.prefix]} onClick={prefix.focus}>
          <Text type="BodySemibold">+</Text>
          <PlainInput
            {...prefix.inputProps}
            aria-label="Calling code"
            keyboardType="numeric"
            maxLength={3}
            returnKeyType="next"
            style={styles.right}
            textType="BodySemibold"
            value={phone.prefix}
            onChangeText={text => update(typePrefix(phone, text))}
            onEnterKeyDown={number.focus}
          />
        </Frame>
        <Frame focused={number.focused} style={[styles.box, styles.number]} onClick={number.focus}>
          <PlainInput
            {...number.inputProps}
            aria-label="Phone number"
            keyboardType="numeric"
            placeholder={country ? `Ex: ${country.example}` : 'N/A'}
            textContentType="telephoneNumber"
            textType="BodySemibold"
            value={phone.formatted}
            onChangeText={text => {
              const next = typeNumber(phone, text)
              update(next)
              const {end} = numberField.current?.getSelection() ?? {end: phone.formatted.length}
              // Counted in digits from the end, since formatting adds and drops separators: with 7
              // typed at (2|01) 555, five digits stay behind the caret, which lands at offset 3 in
              // (270) 155-5.
              const caret = caretAfter(phone.formatted, end, text, next.formatted)
              // The field applies this after the next render, when it already shows
              // `next.formatted` and no longer the text as typed.
              numberField.current?.setSelection({end: caret, start: caret})
            }}
            onEnterKeyDown={onEnterKeyDown}
          />
          {onClear && (
            <Icon
              color={colors.black_50}
              hint="Remove"
              padding="tiny"
              type="iconfont-remove"
              onClick={onClear}
            />
          )}
        </Frame>
      </Box2>
      <FloatingPicker
        items={countryChoices()}
        selectedValue={picked}
        visible={picked !== undefined}
        onCancel={leavePicker}
        onDone={() => {
          // Done with nothing picked leaves the picker open.
          if (!picked) return
          setPicked(undefined)
          // In the list by name, US has the value "US?", which no lookup would find.
          choose(countryOfChoice(picked))
        }}
        onHidden={leavePicker}
        onSelect={setPicked}
      />
    </Box2>
  )
}

const height = 48

const useStyles = styleSheetCreate(colors => ({
  box: {alignItems: 'center', flexDirection: 'row', height, paddingHorizontal: globalMargins.xsmall},
  country: {
    alignItems: 'center',
    backgroundColor: colors.white,
    borderColor: colors.black_10,
    borderRadius: 4,
    borderWidth: 1,
    flexDirection: 'row',
    height,
    paddingHorizontal: globalMargins.xsmall,
  },
  countryName: {flexGrow: 1},
  number: {flexGrow: 1, flexShrink: 1},
  prefix: {width: 72},
  right: {textAlign: 'right'},
}))
