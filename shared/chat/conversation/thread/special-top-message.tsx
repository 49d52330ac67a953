import {use} from 'react'
import {shallowEqual} from 'react-redux'
import {Box2, DelayedMounting, Text} from '@/common-adapters'
import {
  type ConversationIDKey,
  getMessageOrdinals,
  getMeta,
  getParticipantInfo,
  noConversationIDKey,
  pendingErrorConversationIDKey,
  pendingWaitingConversationIDKey,
  waitingKeyThreadLoad,
} from '@/constants/chat'
import {niceError} from '@/engine/errors'
import type {RootState} from '@/reducers'
import {globalMargins, styleSheetCreate} from '@/styles'
import {useAnyErrors, useSelector} from '@/util/container'
import {ConvoIDContext} from '../messages/contexts'
import {MakeTeam, NewCard, WaveBot} from './cards'
import {ErrorMessage} from './error-message'
import {ProfileResetNotice} from './reset-notices'
import {RetentionNotice} from './retention-notice'

const patience = 3000

const getTopState = (state: RootState, conversationIDKey: ConversationIDKey) => {
  const {retentionPolicy, supersedes, teamRetentionPolicy, teamType} = getMeta(state, conversationIDKey)
  const {all} = getParticipantInfo(state, conversationIDKey)
  const {type} = retentionPolicy
  const isAdhoc = teamType === 'adhoc'
  return {
    hasMore: state.chat2.moreToLoadMap.get(conversationIDKey) !== false,
    hasPredecessor: supersedes !== noConversationIDKey,
    isGroup: isAdhoc && all.length > 2,
    isSelf: isAdhoc && all.length === 1 && all[0] === state.config.username,
    isWithWaveBot: isAdhoc && all.length === 2 && all.includes('wavebot'),
    keepsMessages: type === 'retain' || (type === 'inherit' && teamRetentionPolicy.type === 'retain'),
    oldest: getMessageOrdinals(state, conversationIDKey)[0],
  }
}

/** What lies above the oldest message that is there: the beginning of the conversation, or more of it. */
export const SpecialTopMessage = () => {
  const styles = useStyles()
  const conversationIDKey = use(ConvoIDContext)
  const {hasMore, hasPredecessor, isGroup, isSelf, isWithWaveBot, keepsMessages, oldest} = useSelector(
    state => getTopState(state, conversationIDKey),
    shallowEqual
  )
  if (conversationIDKey === pendingErrorConversationIDKey) return <ErrorMessage />
  return (
    <Box2 fullWidth alignItems="center" direction="vertical" style={styles.top}>
      {!hasMore && !keepsMessages && <RetentionNotice conversationIDKey={conversationIDKey} />}
      {hasPredecessor && <ProfileResetNotice conversationIDKey={conversationIDKey} />}
      {conversationIDKey === pendingWaitingConversationIDKey ? (
        <Text type="BodySmall">Loading...</Text>
      ) : hasMore ? (
        <Digging key={oldest} />
      ) : (
        <>
          {keepsMessages && (isWithWaveBot ? <WaveBot /> : <NewCard isSelf={isSelf} />)}
          {isGroup && <MakeTeam />}
        </>
      )}
    </Box2>
  )
}

/**
 * Older messages are fetched before anyone sees that they are missing, unless it takes long. The room for the note
 * is always there, because the thread must not move when it comes and goes.
 */
const Digging = () => {
  const styles = useStyles()
  const error = useAnyErrors(waitingKeyThreadLoad(use(ConvoIDContext)))
  return (
    <Box2 centerChildren direction="vertical" style={styles.digging}>
      {error && (
        <Text center lineClamp={2} type="BodySmallError">
          Failed to load older messages. {niceError(error)}
        </Text>
      )}
      <DelayedMounting delay={patience}>
        {!error && (
          <>
            <Text type="BodyBig">🗿</Text>
            <Text type="BodySmallSemibold">Digging ancient messages...</Text>
          </>
        )}
      </DelayedMounting>
    </Box2>
  )
}

const useStyles = styleSheetCreate(() => ({
  digging: {height: 40},
  top: {paddingBottom: globalMargins.tiny, paddingTop: globalMargins.small},
}))
