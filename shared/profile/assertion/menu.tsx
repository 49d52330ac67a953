/*
 * Builds the floating menu for one of the user's own proofs. The labels among its `metas` decide
 * between three forms: one for a proof that can't be found, one for a pending proof and one for
 * the rest. Each pairs a header with actions from the same small set, which link to the proof, ask
 * for a new check, or lead to its removal. `Posted` draws the header of the ordinary form.
 */
import {Box, Box2, FloatingMenu, PopupHeaderText, Text} from '@/common-adapters'
import {createHideStellar, createRecheckProof} from '@/constants/actions/profile'
import {getDetails, type TrackerAssertion} from '@/constants/tracker'
import {globalMargins, styleSheetCreate, useColors} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import {formatTimeForAssertionPopup} from '@/util/format-time'
import {openWebURL} from '@/util/open-url'
import {useNavigate} from '@/util/use-navigate'
import {BadgedSiteIcon, useThemedSet} from '../site-icon'
import {assertionStates, displayValue} from './looks'

/**
 * Types without an entry get no text, and their pending menu then has no header.
 */
const whyPending = new Map([
  ['dns', 'Your proof is pending. DNS proofs can take a few hours to recognize.'],
  [
    'hackernews',
    'Your proof is pending. Hacker News caches its bios, so it might take a few hours before your proof gets verified.',
  ],
])

/** What the user can do with a proof of their own. */
export const AssertionMenu = ({assertion, onHidden}: {assertion: TrackerAssertion; onHidden: () => void}) => {
  const {kid, metas, proofURL, sigID, type} = assertion
  const icon = useThemedSet(assertion, 'siteIconFull')
  const colors = useColors()
  const dispatch = useDispatch()
  const {open} = useNavigate()
  // Read from the details of `config.username`, as the setting belongs to that user and not to the
  // assertion.
  const stellarHidden = useSelector(state => getDetails(state, state.config.username).stellarHidden)
  // These become the props of the revocation screen. The handle is in display form, so a PGP key
  // goes there as its grouped last 16 characters; `proofId` and `kid` carry the identifiers.
  const revoke = {icon, kid, platform: type, platformHandle: displayValue(assertion), proofId: sigID}
  const remove =
    type === 'stellar'
      ? {
          danger: true,
          // Sends the opposite of the present setting: while the address is hidden the entry reads
          // "Show" and sends `hidden: false`.
          onClick: () => dispatch(createHideStellar({hidden: !stellarHidden})),
          title: `${stellarHidden ? 'Show' : 'Hide'} Stellar address on profile`,
        }
      : {
          danger: true,
          // Nothing is revoked yet at this point; the choice only opens the screen for it.
          onClick: () => open({props: revoke, selected: 'profileRevoke'}),
          title: type === 'pgp' ? 'Drop' : 'Revoke',
        }
  const view = {
    onClick: () => openWebURL(proofURL),
    title: `View ${type === 'btc' || type === 'zcash' ? 'signature' : 'proof'}`,
  }
  // Returns undefined when there is no text, so that no empty coloured bar is drawn.
  const notice = (background: string, text?: string) =>
    text && (
      <PopupHeaderText backgroundColor={background} color={colors.whiteOrWhite}>
        {text}
      </PopupHeaderText>
    )
  const has = (label: string) => metas.some(meta => meta.label === label)
  // The order matters: with both labels present, `unreachable` wins and offers the recheck. A
  // pending proof can only be removed, without an entry to view it.
  const menu = has('unreachable')
    ? {
        header: notice(
          colors.red,
          'Your proof could not be found, and Zarnith has stopped checking. How would you like to proceed?'
        ),
        items: [
          view,
          {onClick: () => dispatch(createRecheckProof({sigID})), title: 'I fixed it - recheck'},
          remove,
        ],
      }
    : has('pending')
      ? {header: notice(colors.blue, whyPending.get(type)), items: [remove]}
      : {header: <Posted assertion={assertion} />, items: [view, remove]}
  // `closeOnSelect` shuts the menu after a choice, so the actions above needn't call `onHidden`
  // themselves.
  return <FloatingMenu closeOnSelect visible {...menu} onHidden={onHidden} />
}

/**
 * A timestamp of 0 counts as no date, and both lines about it are then left out.
 */
const Posted = ({assertion}: {assertion: TrackerAssertion}) => {
  const styles = useStyles()
  const set = useThemedSet(assertion, 'siteIconFull')
  return (
    <Box2 centerChildren fullWidth direction="vertical" style={styles.header}>
      <Box style={styles.mark}>
        <BadgedSiteIcon badge={assertionStates[assertion.state].decoration} set={set} />
      </Box>
      {assertion.timestamp > 0 && (
        <>
          <Text type="BodySmall">Posted on</Text>
          <Text type="BodySmall">{formatTimeForAssertionPopup(assertion.timestamp)}</Text>
        </>
      )}
    </Box2>
  )
}

const useStyles = styleSheetCreate(() => ({
  header: {padding: globalMargins.small},
  mark: {marginBottom: globalMargins.small},
}))
