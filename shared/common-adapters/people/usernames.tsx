/*
 * Writes one or more usernames as a single text, with joiners between them and an optional prefix
 * and suffix. The list part filters the names and places commas and "and"; the props it doesn't
 * use itself go on to each name. A name looks up the user's relation to it in the store, turns
 * that into a colour, and handles taps and long presses. Both parts are memoised, so a new array
 * or function from the parent makes them render again.
 */
import {Fragment, memo} from 'react'
import {type StyleProp, StyleSheet, type TextStyle} from 'react-native'
import {createShowUserProfile} from '@/constants/actions/profile'
import {createShowUser} from '@/constants/actions/tracker'
import {getIsBroken} from '@/constants/users'
import {useColors} from '@/styles'
import {assertionToDisplay} from '@/util/assertions'
import {useDispatch, useSelector} from '@/util/container'
import {InlineText} from '../text/inline-text'
import {Text} from '../text/text'
import {type BackgroundMode, backgroundModeIsNegative, type TextType} from '../text/text-types'
import {WithProfileCardPopup} from './profile-card/with-popup'

interface NameProps {
  /** Shows by a colour whose identity proofs are broken. */
  colorBroken?: boolean
  /** Shows by a colour whom the user follows. */
  colorFollowing?: boolean
  /** The colour of the user's own name: black, or this one. */
  colorYou?: boolean | string
  /**
   * For names that are neither broken nor followed. It has no effect when `colorFollowing` is off,
   * since such names then get no colour.
   */
  notFollowingColorOverride?: string
  /**
   * A function gets the raw username, not the text displayed for it. Without a value the name
   * takes no taps.
   */
  onUsernameClicked?: ((username: string) => void) | 'profile' | 'tracker'
  /** A long press on a name tells who it is. */
  withProfileCardPopup?: boolean
}

interface Props extends NameProps {
  backgroundMode?: BackgroundMode
  commaColor?: string
  containerStyle?: StyleProp<TextStyle>
  /**
   * Holds the text to one line, whatever `lineClamp` says.
   */
  inline?: boolean
  /** "A and B" instead of "A, and B". */
  inlineGrammar?: boolean
  joinerStyle?: StyleProp<TextStyle>
  lineClamp?: number
  /**
   * Drawn as it is, so a space after it must be part of it; the suffix gets its space here.
   */
  prefix?: string
  selectable?: boolean
  /**
   * Without it the last name follows a comma like the others.
   */
  showAnd?: boolean
  skipSelf?: boolean
  /** Of the prefix and the suffix. */
  style?: StyleProp<TextStyle>
  suffix?: string
  suffixType?: TextType
  type: TextType
  usernames: ReadonlyArray<string> | string
}

/** Names of people in one text, as "alice, bob, and carol". */
export const ConnectedUsernames = memo(
  ({
    backgroundMode,
    commaColor,
    containerStyle,
    inline,
    inlineGrammar,
    joinerStyle,
    lineClamp,
    prefix,
    selectable,
    showAnd,
    skipSelf,
    style,
    suffix,
    suffixType,
    type,
    usernames,
    ...name
  }: Props) => {
    const you = useSelector(state => state.config.username)
    // A lone 'alice' becomes ['alice'], while an array is flattened back to itself. The positions
    // below count after the user's own name is dropped, so no joiner is left hanging where it was.
    const names = [usernames].flat().filter(username => !skipSelf || username !== you)
    const last = names.length - 1
    // With `inlineGrammar` and `showAnd`, two names give "alice" + " " + "and " + "bob"; three
    // keep the comma, as in "alice, bob, and carol". The count is the filtered one, so three names
    // less the user's own count as two.
    const comma = inlineGrammar && names.length === 2 ? ' ' : ', '
    // `joinerStyle` comes last, so a colour in it wins over `commaColor`.
    const joinerStyles = [!!commaColor && {color: commaColor}, joinerStyle]
    return (
      <Text
        ellipsizeMode="tail"
        lineClamp={inline ? 1 : lineClamp}
        negative={backgroundModeIsNegative(backgroundMode)}
        selectable={selectable}
        style={containerStyle}
        type={type}
      >
        {prefix && <InlineText style={style}>{prefix}</InlineText>}
        {names.map((username, index) => (
          // In a list the names of a row change as it scrolls, but an open card must not turn to another.
          <Fragment key={name.withProfileCardPopup === false ? index : username}>
            {showAnd && index > 0 && index === last && <InlineText style={joinerStyles}>and </InlineText>}
            <Username {...name} isSpaced={type.startsWith('Body')} username={username} />
            {index < last && <InlineText style={joinerStyles}>{comma}</InlineText>}
          </Fragment>
        ))}
        {suffix && (
          <Text style={style} type={suffixType ?? type}>
            {` ${suffix}`}
          </Text>
        )}
      </Text>
    )
  }
)

const Username = memo(
  ({
    colorBroken = true,
    colorFollowing = true,
    colorYou,
    isSpaced,
    notFollowingColorOverride,
    onUsernameClicked,
    username,
    withProfileCardPopup = true,
  }: NameProps & {isSpaced: boolean; username: string}) => {
    const colors = useColors()
    const dispatch = useDispatch()
    // The order decides: the user's own name is never shown as broken or followed, and a broken
    // name is shown as broken even if it is followed. With both colour flags off, other names get
    // no relation and keep the colour of the text around them.
    const relation = useSelector(({config, users}) => {
      if (username === config.username) return 'you'
      if (colorBroken && getIsBroken(users.infoMap, username)) return 'broken'
      if (colorFollowing) return config.following.has(username) ? 'followed' : 'other'
      return undefined
    })
    // For the user's own name, `colorYou` as true gives black and a string gives that colour;
    // false, '' or nothing leaves the surrounding colour.
    const color =
      relation &&
      {
        broken: colors.redDarkOrRed,
        followed: colors.greenDarkOrGreen,
        other: notFollowingColorOverride ?? colors.blueDarkOrBlueLight,
        you: colorYou === true ? colors.black : colorYou || undefined,
      }[relation]
    const click = () => {
      if (onUsernameClicked === 'profile') dispatch(createShowUserProfile({username}))
      else if (onUsernameClicked === 'tracker') dispatch(createShowUser({asTracker: true, username}))
      else onUsernameClicked?.(username)
    }
    // Serves as the child function of the popup wrapper, which passes a long press handler, or
    // none for the user's own name. With the popup off it is called directly, without one.
    const draw = (onLongPress?: () => void) => (
      <InlineText
        style={[isSpaced && styles.spaced, !!color && {color}]}
        onLongPress={onLongPress}
        onPress={onUsernameClicked && click}
      >
        {assertionToDisplay(username)}
      </InlineText>
    )
    return withProfileCardPopup ? (
      <WithProfileCardPopup username={username}>{draw}</WithProfileCardPopup>
    ) : (
      draw()
    )
  }
)

/**
 * Goes to names whose text type begins with "Body": 'BodySmallBold' is spaced, 'Header' is not.
 */
const styles = StyleSheet.create({spaced: {letterSpacing: 0.2}})
