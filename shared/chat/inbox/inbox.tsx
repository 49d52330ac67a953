import {FlashList, type FlashListRef, type ListRenderItemInfo, type ViewToken} from '@shopify/flash-list'
import {useRef, useState} from 'react'
import {shallowEqual} from 'react-redux'
import {Box, ErrorBoundary, LoadingLine} from '@/common-adapters'
import {createInboxRefresh} from '@/constants/actions/chat'
import {anyChatWaitingKeys, waitingKeyInboxRefresh, waitingKeyInboxSyncStarted} from '@/constants/chat'
import {UIInboxBigTeamRowTyp} from '@/constants/protocol/chat1/enums'
import type {RootState} from '@/reducers'
import {globalStyles, styleSheetCreate} from '@/styles'
import {appendNewChatBuilder} from '@/team-building/open'
import {useAnyWaiting, useDispatch, useSelector} from '@/util/container'
import {useOnMountOnce} from '@/util/hooks'
import {isInboxEmpty} from './new-chat-button'
import {NoChats} from './no-chats'
import {BigTeamChannel} from './row/big-team-channel'
import {BigTeamHeader} from './row/big-team-header'
import {BuildTeam} from './row/build-team'
import {SmallTeam} from './row/small-team'
import {BigTeamsDivider, TeamsDivider} from './row/teams-divider'
import {UnreadShortcut} from './row/unread-shortcut'
import {findUnreadBelow, getInboxRows, getItemType, getKey, type InboxRowItem, isSmall} from './rows'
import {useUnboxing} from './use-unboxing'

const renderItem = ({item}: ListRenderItemInfo<InboxRowItem>) => {
  if (item === 'divider') return <TeamsDivider />
  if (item === 'teamBuilder') return <BuildTeam />
  if (isSmall(item)) return <SmallTeam row={item} />
  if (item.state === UIInboxBigTeamRowTyp.channel) return <BigTeamChannel channel={item.channel} />
  return <BigTeamHeader teamID={item.label.id} teamname={item.label.name} />
}

/** Whether a way down to the big teams is of use. */
const hasManyRows = ({chat2: {inboxLayout, inboxNumSmallRows}}: RootState) =>
  !!inboxLayout?.bigTeams?.length && (inboxLayout.smallTeams?.length ?? 0) > inboxNumSmallRows

export const Inbox = () => {
  const dispatch = useDispatch()
  const styles = useStyles()
  const list = useRef<FlashListRef<InboxRowItem>>(null)
  const [visible, setVisible] = useState({first: -1, last: -1})
  const rows = useSelector(getInboxRows)
  const {badgeMap, hasLoaded, isEmpty, isLong} = useSelector(
    state => ({
      badgeMap: state.chat2.badgeMap,
      hasLoaded: state.chat2.inboxHasLoaded,
      isBusy: anyChatWaitingKeys(state),
      isEmpty: isInboxEmpty(state),
      isLong: hasManyRows(state),
    }),
    shallowEqual
  )
  const isLoading = useAnyWaiting(waitingKeyInboxRefresh, waitingKeyInboxSyncStarted)
  useUnboxing(rows.slice(Math.max(0, visible.first), visible.last + 1))
  useOnMountOnce(() => {
    if (!hasLoaded) dispatch(createInboxRefresh({reason: 'componentNeverLoaded'}))
  })

  const noteVisible = ({viewableItems}: {viewableItems: Array<ViewToken<InboxRowItem>>}) =>
    setVisible({first: viewableItems[0]?.index ?? -1, last: viewableItems.at(-1)?.index ?? -1})
  const unread = findUnreadBelow(rows, badgeMap, visible.last)
  const showUnread = () => {
    list.current?.scrollToIndex({animated: true, index: unread.index, viewPosition: 0.5})
  }
  return (
    <ErrorBoundary>
      <Box style={styles.inbox}>
        <FlashList
          ref={list}
          data={rows}
          getItemType={getItemType}
          keyboardShouldPersistTaps="handled"
          keyExtractor={getKey}
          // News at the top must show when the user is there.
          maintainVisibleContentPosition={{disabled: true}}
          overScrollMode="never"
          renderItem={renderItem}
          onViewableItemsChanged={noteVisible}
        />
        {isEmpty && <NoChats onNewChat={() => dispatch(appendNewChatBuilder())} />}
        {isLong && isSmall(rows[visible.last]) ? (
          <BigTeamsDivider />
        ) : (
          unread.count > 0 && <UnreadShortcut unreadCount={unread.count} onClick={showUnread} />
        )}
        {isLoading && <LoadingLine />}
      </Box>
    </ErrorBoundary>
  )
}

const useStyles = styleSheetCreate(colors => ({
  inbox: {...globalStyles.flexOne, backgroundColor: colors.white},
}))
