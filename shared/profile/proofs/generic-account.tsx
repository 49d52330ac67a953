/*
 * Draws the account on a site in two forms: a field to type it in, and a red card for when it
 * can't be reached yet. Both show the site's logo and suffix and share the box style, so the card
 * can take the field's place at the same minimum height and padding.
 */
import {Box, Icon, Meta, PlainInput, Text} from '@/common-adapters'
import {Frame, useFramedInput} from '@/common-adapters/inputs/frame'
import type {PlainInputProps} from '@/common-adapters/inputs/plain-input'
import type {ProveGenericParams} from '@/constants/proofs'
import {globalMargins, globalStyles, styleSheetCreate, useColors} from '@/styles'
import {SiteIcon} from '../site-icon'

interface OnSite {
  site: ProveGenericParams
}

/** A field in which the site's suffix trails whatever is typed. */
export const AccountInput = ({error, site, ...input}: OnSite & PlainInputProps & {error: boolean}) => {
  const styles = useStyles()
  // The frame's inputProps are spread after the caller's input below, so where both set the same
  // prop the frame's wins.
  const {focus, focused, inputProps} = useFramedInput(input)
  const {value} = input
  // Has three uses: it fills the empty field as a placeholder, moves above the text once something
  // is typed, and names the input for screen readers.
  const label = site.suffix === '@theqrl.org' ? 'Your QRL address' : 'Your username'
  // The suffix isn't part of the value. With "ann" typed, a transparent "ann" is laid over the
  // input and the suffix follows it; with nothing typed, the visible label takes that place. Input
  // and copy must keep the same text type, or the suffix would no longer sit at the end of the
  // typed text.
  return (
    <Frame error={error} focused={focused} style={styles.box} onClick={focus}>
      {!!value && (
        <Text style={styles.label} type="BodySmallSemibold">
          {label}
        </Text>
      )}
      <Box style={styles.line}>
        <Box style={value ? styles.logo : styles.faintLogo}>
          <SiteIcon set={site.logoBlack} />
        </Box>
        <Box style={globalStyles.flexOne}>
          <PlainInput {...input} {...inputProps} aria-label={label} textType="BodySemibold" />
          {/* An unseen copy of the text pushes the suffix to its end. */}
          <Box aria-hidden style={styles.overlay}>
            <Text lineClamp={1} style={styles.suffix} type="BodySemibold">
              <Text style={value ? styles.unseen : styles.placeholder} type="BodySemibold">
                {value || label}
              </Text>
              {site.suffix}
            </Text>
          </Box>
        </Box>
      </Box>
    </Frame>
  )
}

/** The account, until the site has been allowed to post the proof. */
export const UnreachableAccount = ({site, username}: OnSite & {username: string}) => {
  const colors = useColors()
  const styles = useStyles()
  // The outer text colors the suffix grey, and the nested one overrides that with red for the
  // name.
  return (
    <Box style={[styles.box, styles.border, styles.line]}>
      <Box style={styles.logo}>
        <SiteIcon set={site.logoBlack} />
      </Box>
      <Box style={globalStyles.flexOne}>
        <Text style={styles.placeholder} type="BodySemibold">
          <Text style={styles.unreachable} type="BodySemibold">
            {username}
          </Text>
          {site.suffix}
        </Text>
        <Meta backgroundColor={colors.red} title="unreachable" />
      </Box>
      <Icon color={colors.red} type="iconfont-proof-broken" />
    </Box>
  )
}

/**
 * The overlay covers the whole input, so it must let touches through or the field couldn't be
 * tapped. The unseen text is transparent and not left out, because its width is what places the
 * suffix.
 */
const useStyles = styleSheetCreate(colors => ({
  border: {borderColor: colors.black_10, borderRadius: 4, borderWidth: 1},
  box: {justifyContent: 'center', minHeight: 64, paddingHorizontal: globalMargins.xsmall},
  faintLogo: {opacity: 0.4},
  label: {color: colors.blueDarkOrBlueLight},
  line: {alignItems: 'center', flexDirection: 'row', gap: globalMargins.tiny},
  logo: {opacity: 0.75},
  overlay: {...globalStyles.fillAbsolute, justifyContent: 'center', pointerEvents: 'none'},
  placeholder: {color: colors.black_50},
  suffix: {color: colors.black_35},
  unreachable: {color: colors.redDarkOrRed},
  unseen: {color: colors.transparent},
}))
