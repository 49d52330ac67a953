/*
 * Chooses the banner under a conversation from three selections: people with broken proofs, people
 * without an account, and whether an invitation may be shown. Broken proofs win, and the
 * invitation gets its turn only without them. InviteBanner then words the request for one person
 * or several and sends the link by text message or through the share sheet.
 */
import {shallowEqual} from 'react-redux'
import {Banner, Box2, Button, ProofBrokenBanner, Text} from '@/common-adapters'
import {createDismissBottomBanner} from '@/constants/actions/chat'
import {type ConversationIDKey, getMeta, getParticipantInfo, isAssertion} from '@/constants/chat'
import {failedTo} from '@/constants/chat/failed-to'
import {webHost} from '@/constants/web-links'
import {openSMS} from '@/platform/sms'
import type {RootState} from '@/reducers'
import {styleSheetCreate} from '@/styles'
import {assertionToDisplay} from '@/util/assertions'
import {useDispatch, useSelector} from '@/util/container'
import {dispatchAll} from '@/util/listener'
import {showShareActionSheet} from '@/util/share-and-save'

interface Props {
  conversationIDKey: ConversationIDKey
}

const invitation = `I sent you encrypted messages on Zarnith. You can install it here: https://${webHost}/phone-app`

/**
 * Conversations of another type than 'adhoc' yield nobody, and so get neither banner.
 */
const peopleOf = (state: RootState, conversationIDKey: ConversationIDKey) =>
  getMeta(state, conversationIDKey).teamType === 'adhoc'
    ? getParticipantInfo(state, conversationIDKey).all
    : []

/** Tells of participants whose proofs have broken, or else of those who have no account yet. */
export const BannerContainer = ({conversationIDKey}: Props) => {
  // Counts just people whom the user follows. The filter makes a new array each time, so without
  // shallowEqual the banner would be drawn again after every change to the store.
  const broken = useSelector(
    state =>
      peopleOf(state, conversationIDKey).filter(
        name => state.config.following.has(name) && state.users.infoMap.get(name)?.broken
      ),
    shallowEqual
  )
  const absent = useSelector(state => peopleOf(state, conversationIDKey).filter(isAssertion), shallowEqual)
  // False as long as the meta is empty, and once the banner has been dismissed for this
  // conversation.
  const mayInvite = useSelector(
    state =>
      !getMeta(state, conversationIDKey).isEmpty &&
      !state.chat2.dismissedInviteBannersMap.get(conversationIDKey)
  )
  if (broken.length > 0) return <ProofBrokenBanner users={broken} />
  return (
    mayInvite && absent.length > 0 && <InviteBanner conversationIDKey={conversationIDKey} users={absent} />
  )
}

const InviteBanner = ({conversationIDKey, users}: Props & {users: ReadonlyArray<string>}) => {
  const styles = useStyles()
  const dispatch = useDispatch()
  // Set just for a single person; the wording and the way of inviting both hang on it.
  const only = users.length === 1 ? users[0] : undefined
  const name = useSelector(state =>
    only
      ? getParticipantInfo(state, conversationIDKey).contactName.get(only) || assertionToDisplay(only)
      : `these ${users.length} people`
  )
  const fail = (reason: string) =>
    dispatchAll(dispatch, failedTo(conversationIDKey, 'send the install link', new Error(reason)))
  // For a single phone number, '442079460123@phone' becomes '+442079460123' and goes to the text
  // message. This branch returns, so a failure there is reported and does not open the share
  // sheet. A single person known by something else, or several people, get the share sheet.
  const invite = async () => {
    if (only?.endsWith('@phone'))
      return openSMS([`+${only.replace('@phone', '')}`], invitation).catch(() =>
        fail('No text message can be sent from this phone')
      )
    await showShareActionSheet({message: invitation, mimeType: 'text/plain'})
  }
  return (
    <Banner color="blue">
      <Box2 alignItems="center" direction="vertical" gap="tiny">
        <Text center style={styles.text} type="BodySmallSemibold">
          Last step: summon {name}!
        </Text>
        <Box2 direction="horizontal" gap="tiny">
          <Button small backgroundColor="blue" label="Send install link" onClick={invite} />
          <Button
            small
            backgroundColor="blue"
            label="Dismiss"
            mode="Secondary"
            onClick={() => dispatch(createDismissBottomBanner({conversationIDKey}))}
          />
        </Box2>
      </Box2>
    </Banner>
  )
}

const useStyles = styleSheetCreate(colors => ({text: {color: colors.white}}))
