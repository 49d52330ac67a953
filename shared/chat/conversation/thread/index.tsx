import type {FlashListRef} from '@shopify/flash-list'
import {type Ref, useEffect, useImperativeHandle, useRef} from 'react'
import {Keyboard} from 'react-native'
import {useStore} from 'react-redux'
import {ErrorBoundary, type ListRow, RecyclingList, Reload, scrollPause, Text} from '@/common-adapters'
import {createJumpToRecent, createMarkInitiallyLoadedThreadAsRead} from '@/constants/actions/chat'
import {
  type ConversationIDKey,
  getMessageCenterOrdinal,
  getMessageOrdinals,
  type Ordinal,
  waitingKeyThreadLoad,
} from '@/constants/chat'
import {niceError} from '@/engine/errors'
import type {RootState} from '@/reducers'
import {globalMargins, styleSheetCreate} from '@/styles'
import {useAnyErrors, useAnyWaiting, useDepChangeEffect, useDispatch, useSelector} from '@/util/container'
import {mobileTypingContainerHeight} from '../input/typing'
import {ConvoIDContext, LeaveEndContext} from '../messages/contexts'
import {MessageRow} from '../messages/row'
import {BottomMessageContainer} from './bottom-message'
import {JumpToRecent} from './jump-to-recent'
import {NewMessage} from './new-message'
import {getRecycleType} from './recycle-type'
import {Separator} from './separator'
import {SpecialTopMessage} from './special-top-message'
import {useCentering} from './use-centering'
import {useOlderMessages} from './use-older-messages'
import {usePosition} from './use-position'

export interface ThreadRef {
  scrollToBottom: () => void
}

interface Props {
  conversationIDKey: ConversationIDKey
  ref?: Ref<ThreadRef>
}

/** The messages of a conversation, the newest at the bottom. */
export const ConversationList = ({conversationIDKey, ref}: Props) => {
  const styles = useStyles()
  const dispatch = useDispatch()
  const list = useRef<FlashListRef<Ordinal>>(null)
  const ordinals = useSelector(state => getMessageOrdinals(state, conversationIDKey))
  const error = useAnyErrors(waitingKeyThreadLoad(conversationIDKey))
  const isLoading = useAnyWaiting(waitingKeyThreadLoad(conversationIDKey))
  const {hasLeftEnd, leaveEnd, listeners, ...position} = usePosition(
    list,
    useOlderMessages(conversationIDKey)
  )
  const onLoad = useCentering(conversationIDKey, position)
  useInitialReadMark(conversationIDKey)

  const store = useStore<RootState>()
  const getItemType = (ordinal: Ordinal) => getRecycleType(store.getState(), conversationIDKey, ordinal)

  const {scrollToBottom} = position
  useImperativeHandle(ref, () => ({scrollToBottom}), [scrollToBottom])
  // The user comes from an older part, and not for a message near the end.
  const holdsEnd = useSelector(({chat2}) => chat2.containsLatestMessageMap.get(conversationIDKey))
  const isCentered = useSelector(state => !!getMessageCenterOrdinal(state, conversationIDKey))
  useDepChangeEffect(() => {
    if (holdsEnd && !isCentered) scrollToBottom()
  }, [holdsEnd])
  // Further up the list tries again by itself.
  if (error && ordinals.length === 0)
    return (
      <Reload reason={niceError(error)} onReload={() => dispatch(createJumpToRecent({conversationIDKey}))} />
    )
  return (
    <ErrorBoundary>
      <ConvoIDContext value={conversationIDKey}>
        <NewMessage key={conversationIDKey} conversationIDKey={conversationIDKey} />
        <LeaveEndContext value={leaveEnd}>
          <RecyclingList
            ref={list}
            contentContainerStyle={styles.content}
            data={ordinals}
            // Messages cost more than other rows, and the list scrolls by itself as it opens.
            drawDistance={hasLeftEnd ? 500 : 100}
            getItemType={getItemType}
            initialScrollIndex={ordinals.length - 1}
            keyExtractor={String}
            ListFooterComponent={BottomMessageContainer}
            ListFooterComponentStyle={styles.typing}
            ListHeaderComponent={SpecialTopMessage}
            ListHeaderComponentStyle={ordinals.length > 0 ? styles.top : styles.whole}
            maintainVisibleContentPosition={keepInView}
            renderItem={renderRow}
            // To keep a row in view when older ones come, the list must know just where it is.
            scrollEventThrottle={isLoading ? 1 : scrollPause}
            onLoad={onLoad}
            {...listeners}
            // Not by `keyboardDismissMode`: in the browser that ends the writing whenever the list moves by itself.
            onScrollBeginDrag={() => {
              listeners.onScrollBeginDrag()
              Keyboard.dismiss()
            }}
          />
        </LeaveEndContext>
        <JumpToRecent conversationIDKey={conversationIDKey} />
      </ConvoIDContext>
    </ErrorBoundary>
  )
}

const keepInView = {disabled: false}

const notShown = (
  <Text style={{marginLeft: 48, marginRight: globalMargins.small}} type="BodySmallError">
    This message can't be shown.
  </Text>
)

const renderRow = ({item}: ListRow<Ordinal>) => (
  <ErrorBoundary fallback={notShown}>
    <Separator ordinal={item} />
    <MessageRow ordinal={item} />
  </ErrorBoundary>
)

let isFirstOfRun = true

/** Later threads are marked as read when they are selected. */
const useInitialReadMark = (conversationIDKey: ConversationIDKey) => {
  const dispatch = useDispatch()
  useEffect(() => {
    if (isFirstOfRun) dispatch(createMarkInitiallyLoadedThreadAsRead({conversationIDKey}))
    isFirstOfRun = false
  }, [conversationIDKey, dispatch])
}

const useStyles = styleSheetCreate(() => ({
  content: {flexGrow: 1},
  // A short thread stands at the bottom.
  top: {flexGrow: 1, justifyContent: 'flex-end'},
  // Room for the line that tells who is typing.
  typing: {paddingBottom: mobileTypingContainerHeight},
  whole: {flexGrow: 1, justifyContent: 'center'},
}))
