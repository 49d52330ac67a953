import {AsWritten, Box, Button, Text} from '@/common-adapters'
import {
  byPriority,
  getDetails,
  type NonUserDetails,
  noAssertion,
  type TrackerAssertion,
} from '@/constants/tracker'
import {webHost} from '@/constants/web-links'
import {globalMargins, styleSheetCreate} from '@/styles'
import {useSelector} from '@/util/container'
import openURL from '@/util/open-url'
import {useNavigate} from '@/util/use-navigate'
import {capitalize} from '@/util/words'
import {Assertion, assertionHeight} from '../assertion'

/** A user's proofs, and on the own page those that could be added. */
export const Proofs = ({username}: {username: string}) => {
  const styles = useStyles()
  const {open} = useNavigate()
  const assertions = useSelector(root => getDetails(root, username).assertions)
  // Their room is kept while they come, or the followers would be drawn there and then pushed away.
  const expected = useSelector(root => {
    const {numAssertionsExpected = 0, state} = getDetails(root, username)
    return state === 'checking' ? numAssertionsExpected : 0
  })
  const isYou = useSelector(({config}) => config.username === username)
  const allSuggestions = useSelector(({tracker2}) => tracker2.proofSuggestions)
  const suggestions = isYou ? allSuggestions : []
  const draw = (assertion: TrackerAssertion) => (
    <Assertion key={assertion.assertionKey} assertion={assertion} isYours={isYou} />
  )
  return (
    <Box>
      <Box style={{minHeight: expected * assertionHeight}}>{byPriority(assertions).map(draw)}</Box>
      {suggestions.filter(({belowFold}) => !belowFold).map(draw)}
      {suggestions.some(({belowFold}) => belowFold) && (
        <Button
          fullWidth
          label="Add more identities"
          mode="Secondary"
          style={styles.below}
          onClick={() => open('profileProofsList')}
        />
      )}
    </Box>
  )
}

const requests = new Map([
  ['email', 'verify their e-mail address'],
  ['phone', 'verify their phone number'],
])

const installPage = `https://${webHost}/install`

/** What somebody without an account would have to do to be this person. */
export const ProveIt = ({person}: {person: NonUserDetails}) => {
  const styles = useStyles()
  const {assertionKey: service, assertionValue, formattedName, fullName} = person
  if (!service) return null
  const pending: TrackerAssertion = {
    ...noAssertion,
    ...person,
    metas: [{color: 'gray', label: 'PENDING'}],
    state: 'checking',
    type: service,
    value: assertionValue,
  }
  const request = requests.get(service) ?? `prove their ${capitalize(service)}`
  return (
    <Box>
      {!requests.has(service) && <Assertion assertion={pending} />}
      <Text center style={styles.below} type="BodySmall">
        Tell <AsWritten>{fullName || formattedName || assertionValue}</AsWritten>
        {` to join Zarnith and ${request}.`}
      </Text>
      <Text center type="BodySmall">
        Send them this link:{' '}
        <Text selectable type="BodySmallPrimaryLink" onClick={() => openURL(installPage)}>
          {installPage}
        </Text>
      </Text>
    </Box>
  )
}

const useStyles = styleSheetCreate(() => ({below: {marginTop: globalMargins.tiny}}))
