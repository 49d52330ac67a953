/*
 * Lays out an open conversation from top to bottom: an offline banner, the pinned message, the
 * thread with its status lines, then the block buttons, a banner and the input. Two things link
 * the parts: the measured height of the area under the offline banner, which goes down as context,
 * and the ref to the thread, through which the input can scroll it. The small components at the
 * end read the store themselves, so a change to what they select doesn't draw the whole layout
 * again.
 */
import {useRef, useState} from 'react'
import {StyleSheet} from 'react-native'
import {Banner, Box, KeyboardAvoidingView2, LoadingLine, useSafeAreaInsets} from '@/common-adapters'
import {createJumpToRecent, createMarkConversationsStale} from '@/constants/actions/chat'
import {
  type ConversationIDKey,
  getMeta,
  waitingKeyInboxSyncStarted,
  waitingKeyThreadLoad,
} from '@/constants/chat'
import {StaleUpdateType} from '@/constants/protocol/chat1'
import {globalStyles} from '@/styles'
import {useAnyWaiting, useDepChangeEffect, useDispatch, usePrevious, useSelector} from '@/util/container'
import {BlockButtons} from './block-buttons'
import {BannerContainer} from './bottom-banner'
import {ConvOverlay} from './conv-overlay'
import {DropView} from './drops/drop-view'
import {useDrops} from './drops/use-drops'
import {InputAreaContainer} from './input'
import {Typing} from './input/typing'
import {MaxInputAreaContext} from './max-input-area'
import {PinnedMessage} from './pinned-message'
import {ConversationList, type ThreadRef} from './thread'
import {ThreadLoadStatus} from './thread-load-status'

interface Props {
  conversationIDKey: ConversationIDKey
}

/** A channel that the user is out of may be gone for everybody. Loading it again leads away then. */
const useReloadOnceOut = (conversationIDKey: ConversationIDKey) => {
  const dispatch = useDispatch()
  const membership = useSelector(({chat2}) => chat2.metaMap.get(conversationIDKey)?.membershipType)
  const before = usePrevious(membership)
  useDepChangeEffect(() => {
    // Only the step from active to previewing counts. A channel that was a preview from the start,
    // or one that the user joins, which goes from previewing to active, gives another pair of
    // values and dispatches nothing.
    if (before === 'active' && membership === 'youArePreviewing')
      dispatch(
        createMarkConversationsStale({
          conversationIDKeys: [conversationIDKey],
          updateType: StaleUpdateType.newactivity,
        })
      )
  }, [membership])
}

/** A conversation that can be read: its thread, and below it the input. */
export const NormalWrapper = ({conversationIDKey}: Props) => {
  useReloadOnceOut(conversationIDKey)
  const {bottom} = useSafeAreaInsets()
  const dispatch = useDispatch()
  const drops = useDrops(conversationIDKey)
  // Null until the list has mounted, so it is read with a question mark, and a scroll that is
  // asked for too early is dropped.
  const thread = useRef<ThreadRef>(null)
  // Starts at 0 and is set by the first onLayout, so whatever reads the context must bear a 0
  // until then. The measured box holds the input as well as the thread: the number is the room for
  // both, not what one leaves to the other.
  const [height, setHeight] = useState(0)
  return (
    // The keyboard covers the phone's bar, and so may cover the room that is left for that.
    <KeyboardAvoidingView2 extraOffset={-bottom}>
      <Box style={[globalStyles.flexOne, {paddingBottom: bottom}]}>
        <DropView {...drops}>
          <ConvOverlay>
            <OfflineBanner conversationIDKey={conversationIDKey} />
            <Box
              style={globalStyles.flexOne}
              onLayout={({nativeEvent}) => setHeight(nativeEvent.layout.height)}
            >
              <MaxInputAreaContext value={height}>
                <PinnedMessage conversationIDKey={conversationIDKey} />
                <Box style={styles.thread}>
                  <ThreadLoadStatus conversationIDKey={conversationIDKey} />
                  <ConversationList ref={thread} conversationIDKey={conversationIDKey} />
                  <Typing conversationIDKey={conversationIDKey} />
                  <ThreadLoadingLine conversationIDKey={conversationIDKey} />
                </Box>
                <BlockButtons conversationID={conversationIDKey} />
                <BannerContainer conversationIDKey={conversationIDKey} />
                <InputAreaContainer
                  conversationIDKey={conversationIDKey}
                  jumpToRecent={() => dispatch(createJumpToRecent({conversationIDKey}))}
                  onRequestScrollToBottom={() => thread.current?.scrollToBottom()}
                />
              </MaxInputAreaContext>
            </Box>
          </ConvOverlay>
        </DropView>
      </Box>
    </KeyboardAvoidingView2>
  )
}

const OfflineBanner = ({conversationIDKey}: Props) =>
  useSelector(state => getMeta(state, conversationIDKey).offline) && (
    <Banner small color="grey">
      Couldn't load all chat messages due to network connectivity. Retrying...
    </Banner>
  )

/**
 * One line stands for two waits: the load of this thread, and the start of the inbox sync, whose
 * key names no conversation.
 */
const ThreadLoadingLine = ({conversationIDKey}: Props) =>
  useAnyWaiting(waitingKeyThreadLoad(conversationIDKey), waitingKeyInboxSyncStarted) && <LoadingLine />

const styles = StyleSheet.create({
  // A large input may leave no room for it.
  thread: {flex: 1, overflow: 'hidden'},
})
