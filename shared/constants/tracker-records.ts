/*
 * Turns the service's records of identity checks, proof suggestions, profile cards and vouches
 * into the tracker's own types. Lists that may come as null become empty ones, and unknown enum
 * numbers become cautious values, so screens needn't handle either. Rows and suggestions start
 * from noAssertion, which fills in what the record doesn't have.
 */
import {choosableWotVerificationTypes} from './profile'
import type {
  Identify3Row,
  Identify3RowMeta,
  IdentifyCard,
  ProofSuggestion,
  SentSiteIcons,
  SiteIcons,
  WotVouch,
} from './protocol/calls/tracking'
import {Identify3RowColor, Identify3RowState} from './protocol/zarnith1/enums'
import {noAssertion, type TrackerAssertion, type TrackerDetails, type WebOfTrustEntry} from './tracker'

/**
 * The enum maps a number back to its name; a number that this client doesn't know shows as red.
 */
const rpcRowColorToColor = (color: Identify3RowColor) => Identify3RowColor[color] ?? 'red'
/**
 * An unknown state counts as an error, so it can't pass for a valid proof.
 */
const rpcRowStateToAssertionState = (state: Identify3RowState) => Identify3RowState[state] ?? 'error'

const toMeta = ({color, label}: Identify3RowMeta) => ({color: rpcRowColorToColor(color), label})

/**
 * Picks just the four icon lists, so a whole row can be passed without its other fields spilling
 * into the result.
 */
export const toSiteIcons = (sent: SentSiteIcons): SiteIcons => ({
  siteIcon: sent.siteIcon ?? [],
  siteIconDarkmode: sent.siteIconDarkmode ?? [],
  siteIconFull: sent.siteIconFull ?? [],
  siteIconFullDarkmode: sent.siteIconFullDarkmode ?? [],
})

/**
 * The order of the spreads matters: defaults first, then icons, then the row's own values. The
 * picker texts and belowFold keep their defaults, as a row has none.
 */
export const rpcAssertionToAssertion = (row: Identify3Row): TrackerAssertion => ({
  ...noAssertion,
  ...toSiteIcons(row),
  assertionKey: `${row.key}:${row.value}`,
  color: rpcRowColorToColor(row.color),
  kid: row.kid ?? '',
  metas: (row.metas ?? []).map(toMeta),
  priority: row.priority,
  proofURL: row.proofURL,
  sigID: row.sigID,
  siteURL: row.siteURL,
  state: rpcRowStateToAssertionState(row.state),
  timestamp: row.ctime,
  type: row.key,
  value: row.value,
  wotProof: row.wotProof ?? undefined,
})

export const rpcSuggestionToAssertion = (suggestion: ProofSuggestion): TrackerAssertion => {
  // The renamed key serves as both assertionKey and type, so a 'web' suggestion is found under
  // 'dnsOrGenericWebSite'.
  const key = suggestion.key === 'web' ? 'dnsOrGenericWebSite' : suggestion.key
  return {
    ...noAssertion,
    ...toSiteIcons({
      siteIcon: suggestion.profileIcon,
      siteIconDarkmode: suggestion.profileIconDarkmode,
      siteIconFull: suggestion.pickerIcon,
      siteIconFullDarkmode: suggestion.pickerIconDarkmode,
    }),
    assertionKey: key,
    belowFold: suggestion.belowFold,
    metas: (suggestion.metas ?? []).map(toMeta),
    pickerSubtext: suggestion.pickerSubtext,
    pickerText: suggestion.pickerText,
    state: 'suggestion',
    type: key,
    value: suggestion.profileText,
  }
}

/**
 * Leaves out the state, the assertions and the username, so merging the result into existing
 * details keeps those.
 */
export const rpcCardToDetails = (card: IdentifyCard): Partial<TrackerDetails> => ({
  bio: card.bio,
  blocked: card.blocked,
  followersCount: card.unverifiedNumFollowers,
  followingCount: card.unverifiedNumFollowing,
  fullname: card.fullName,
  hidFromFollowers: card.hidFromFollowers,
  location: card.location,
  stellarHidden: card.stellarHidden,
  teamShowcase: (card.teamShowcase ?? []).map(team => ({
    description: team.description,
    isOpen: team.open,
    membersCount: team.numMembers,
    name: team.fqName,
    publicAdmins: team.publicAdmins ?? [],
  })),
})

/**
 * A way of verifying that isn't among the choosable ones becomes 'none'. Missing proofs stay
 * undefined, and the icons are spread last so that empty lists replace null ones.
 */
export const rpcVouchToEntry = (vouch: WotVouch): WebOfTrustEntry => ({
  attestation: vouch.vouchText,
  attestingUser: vouch.voucherUsername,
  otherText: vouch.confidence.other,
  proofID: vouch.vouchProof,
  proofs: vouch.proofs?.map(proof => ({...proof, ...toSiteIcons(proof)})),
  status: vouch.status,
  verificationType:
    choosableWotVerificationTypes.find(type => type === vouch.confidence.usernameVerifiedVia) ?? 'none',
  vouchedAt: vouch.vouchedAt,
})

export const toPerson = ({fullName, username}: {fullName: string; username: string}) => ({
  fullname: fullName,
  username,
})
