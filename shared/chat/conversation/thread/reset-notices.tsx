/*
 * Links the two conversations that an account's reset has divided, one notice at the old one's end
 * and one at the new one's beginning. Both read the conversation's meta from the store, where
 * supersededBy points forward and supersedes points back, and both name who reset through
 * WhoReset.
 */
import {useEffect} from 'react'
import {StyleSheet} from 'react-native'
import {Box2, Text} from '@/common-adapters'
import {
  createMetaRequestTrusted,
  createNavigateToThread,
  createPreviewConversation,
} from '@/constants/actions/chat'
import {type ConversationIDKey, getMeta, getParticipantInfo, noConversationIDKey} from '@/constants/chat'
import {globalMargins} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'

interface Props {
  conversationIDKey: ConversationIDKey
}

/**
 * An empty name becomes "Someone", which covers the time before the meta that holds it has
 * arrived.
 */
const WhoReset = ({username}: {username: string}) => (
  <Text center type="BodySmallSemibold">{`${username || 'Someone'} reset their profile`}</Text>
)

/** Ends a conversation that an account's reset has closed. */
export const OldProfileResetNotice = ({conversationIDKey}: Props) => {
  const dispatch = useDispatch()
  const {supersededBy, wasFinalizedBy} = useSelector(state => getMeta(state, conversationIDKey))
  const participants = useSelector(state => getParticipantInfo(state, conversationIDKey).all)
  // The successor may not be known yet. Then the jump opens a preview with the same participants;
  // otherwise it goes straight to the conversation in supersededBy.
  const jump = () =>
    dispatch(
      supersededBy === noConversationIDKey
        ? createPreviewConversation({participants, reason: 'fromAReset'})
        : createNavigateToThread({conversationIDKey: supersededBy, reason: 'jumpFromReset'})
    )
  return (
    <Box2 alignItems="center" direction="vertical" style={styles.notice}>
      <WhoReset username={wasFinalizedBy} />
      <Text center type="BodySmall">
        Their encryption keys were replaced with new ones.
      </Text>
      <Text type="BodySmallPrimaryLink" onClick={jump}>
        Jump to new conversation
      </Text>
    </Box2>
  )
}

/** Begins the conversation that has taken its place. */
export const ProfileResetNotice = ({conversationIDKey}: Props) => {
  const dispatch = useDispatch()
  const {supersedes, wasFinalizedBy} = useSelector(state => getMeta(state, conversationIDKey))
  // Read from the older conversation's meta, as a fallback when this one doesn't name who reset.
  const closedBy = useSelector(state => getMeta(state, supersedes).wasFinalizedBy)
  // It knows who reset, but the inbox no longer lists it.
  useEffect(() => {
    // Asks again only when supersedes changes. Once the meta arrives in the store, the selector
    // for closedBy picks it up and the name can appear.
    dispatch(createMetaRequestTrusted({conversationIDKeys: [supersedes], reason: 'ensureSelectedMeta'}))
  }, [dispatch, supersedes])
  const jump = () => dispatch(createNavigateToThread({conversationIDKey: supersedes, reason: 'jumpToReset'}))
  return (
    <Box2 alignItems="center" direction="vertical" style={styles.notice}>
      <WhoReset username={wasFinalizedBy || closedBy} />
      <Text type="BodySmallPrimaryLink" onClick={jump}>
        View older conversation
      </Text>
    </Box2>
  )
}

const styles = StyleSheet.create({notice: {padding: globalMargins.small}})
