/*
 * Draws a proof as a row with three places to press: the site's icon, the value and the state of
 * the check. Where each leads depends on whether the row is a suggestion, whether it is the user's
 * own and which addresses it has. Colours, state icons and wording come from the tables in
 * `looks`, and the popup holds the menu for the user's own proofs.
 */
import {Box, Box2, ClickableBox, Icon, Meta, Text, usePopup2} from '@/common-adapters'
import {createAddProof} from '@/constants/actions/profile'
import type {TrackerAssertion} from '@/constants/tracker'
import {globalMargins, globalStyles, styleSheetCreate, useColors} from '@/styles'
import {useDispatch} from '@/util/container'
import {openWebURL} from '@/util/open-url'
import {ThemedSiteIcon} from '../site-icon'
import {assertionColors, assertionStates, displayValue} from './looks'
import {AssertionMenu} from './menu'

interface Props {
  assertion: TrackerAssertion
  /**
   * Turns the state icon into the button of a menu; for other people's proofs that icon links to
   * the proof.
   */
  isYours?: boolean
}

/**
 * An empty address gives undefined rather than a handler, so that the place can't be pressed and
 * `openSite` yields no link role.
 */
const opening = (url: string) => (url ? () => openWebURL(url) : undefined)

/** One proof with the outcome of its check, or the suggestion to make one. */
export const Assertion = ({assertion, isYours}: Props) => {
  const {color, metas, proofURL, siteURL, state, type, value} = assertion
  const colors = useColors()
  const styles = useStyles()
  const dispatch = useDispatch()
  const {popup, toggleShowingPopup} = usePopup2(({hide}) => (
    <AssertionMenu assertion={assertion} onHidden={hide} />
  ))
  const isSuggestion = state === 'suggestion'
  // A suggestion has no proof yet that could be viewed or revoked, so it gets no menu even on the
  // user's own profile.
  const hasMenu = isYours && !isSuggestion
  // Being undefined for anything but a suggestion, this can stand before `??` and take precedence
  // over the addresses.
  const create = isSuggestion
    ? () => dispatch(createAddProof({platform: type, reason: 'profile'}))
    : undefined
  // The site's icon leads to the proof, while the value leads to `siteURL`. A `stellar` value is
  // the exception: it can be pressed only as a suggestion.
  const openSite = create ?? opening(proofURL)
  // `tint` follows the assertion's colour and `icon` its state. They are separate fields, so a
  // change to one table doesn't alter the other.
  const tint = assertionColors[color]
  const {icon, word} = assertionStates[state]
  return (
    <Box style={styles.row}>
      <ClickableBox
        aria-label={type}
        role={openSite && 'link'}
        style={[styles.site, isSuggestion && styles.faint]}
        onClick={openSite}
      >
        <ThemedSiteIcon icons={assertion} />
      </ClickableBox>
      <Box style={styles.words}>
        <Text
          standsAlone
          style={styles.value}
          type="Body"
          onClick={type === 'stellar' ? create : (create ?? opening(siteURL))}
        >
          <Text
            style={[{color: colors[tint.text]}, state === 'revoked' && type !== 'stellar' && styles.struck]}
            type="Body"
          >
            {displayValue(assertion)}
          </Text>
          {!isSuggestion && <Text style={styles.type} type="Body">{`@${type}`}</Text>}
        </Text>
        {metas.length > 0 && (
          <Box2 fullWidth direction="horizontal" gap="xtiny" style={globalStyles.flexWrap}>
            {metas.map(meta => (
              <Meta
                key={meta.label}
                backgroundColor={colors[assertionColors[meta.color].icon]}
                title={meta.label}
              />
            ))}
          </Box2>
        )}
      </Box>
      <ClickableBox
        aria-label={`${value} on ${type}: ${word}`}
        role={hasMenu || proofURL ? 'button' : 'img'}
        style={styles.status}
        onClick={hasMenu ? toggleShowingPopup : opening(proofURL)}
      >
        <Icon color={isSuggestion ? colors.black_20 : colors[tint.icon]} fontSize={20} type={icon} />
        {hasMenu && <Icon fontSize={12} type="iconfont-caret-down" />}
      </ClickableBox>
      {popup}
    </Box>
  )
}

/**
 * The cells at both ends have this fixed height, while the middle one grows with its labels.
 * Aligned to the top, the icons stay level with the value.
 */
export const assertionHeight = 40

/**
 * The padding of 9 above and below in `words` leaves 22 of the 40 for the value, which centres a
 * line of that height between the icons.
 */
const useStyles = styleSheetCreate(colors => ({
  faint: {opacity: 0.5},
  row: {alignItems: 'flex-start', flexDirection: 'row'},
  site: {height: assertionHeight, justifyContent: 'center', paddingRight: globalMargins.xsmall},
  status: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 2,
    height: assertionHeight,
    paddingLeft: globalMargins.xsmall,
    width: 46,
  },
  struck: {textDecorationLine: 'line-through'},
  type: {color: colors.black_35},
  value: {alignSelf: 'flex-start'},
  words: {flex: 1, gap: 2, paddingVertical: 9},
}))
