import type {FlashListRef, ViewToken} from '@shopify/flash-list'
import {useRef, useState} from 'react'
import {Box, ErrorBoundary, LoadingLine, RecyclingList} from '@/common-adapters'
import type {SwipeCloseRef} from '@/common-adapters/swipes/swipeable'
import {createInboxRefresh} from '@/constants/actions/chat'
import {waitingKeyInboxRefresh, waitingKeyInboxSyncStarted} from '@/constants/chat'
import {UIInboxBigTeamRowTyp} from '@/constants/protocol/chat1/enums'
import type {RootState} from '@/reducers'
import {globalStyles, styleSheetCreate} from '@/styles'
import {useAnyWaiting, useDispatch, useSelector} from '@/util/container'
import {useOnMountOnce} from '@/util/hooks'
import {FailedElsewhere} from '../conversation/input/failed-elsewhere'
import {ChatInboxHeader} from './header'
import {NoRows} from './no-rows'
import {BigTeamChannel} from './row/big-team-channel'
import {BigTeamHeader} from './row/big-team-header'
import {BuildTeam} from './row/build-team'
import {SmallTeam} from './row/small-team'
import {BigTeamsDivider, TeamsDivider} from './row/teams-divider'
import {UnreadShortcut} from './row/unread-shortcut'
import {findUnreadBelow, getInboxRows, getItemType, getKey, type InboxRowItem, isSmall} from './rows'
import {InboxSearch} from './search'
import {useUnboxing} from './use-unboxing'

const rowOf = (item: InboxRowItem, swipeCloseRef: SwipeCloseRef) => {
  if (item === 'divider') return <TeamsDivider />
  if (item === 'teamBuilder') return <BuildTeam />
  if (isSmall(item)) return <SmallTeam row={item} swipeCloseRef={swipeCloseRef} />
  if (item.state === UIInboxBigTeamRowTyp.channel) return <BigTeamChannel channel={item.channel} />
  return <BigTeamHeader teamID={item.label.id} teamname={item.label.name} />
}

/** Whether a way down to the big teams is of use. */
const hasManyRows = ({chat2: {inboxLayout, inboxNumSmallRows}}: RootState) =>
  !!inboxLayout?.bigTeams?.length && (inboxLayout.smallTeams?.length ?? 0) > inboxNumSmallRows

/** All conversations, or those that the user looks for. */
export const Inbox = () => {
  const dispatch = useDispatch()
  const styles = useStyles()
  const hasLoaded = useSelector(({chat2}) => chat2.inboxHasLoaded)
  const isSearching = useSelector(({chat2}) => !!chat2.inboxSearch)
  // Selected out here, so that other rows bring back an inbox of which one couldn't be drawn.
  const rows = useSelector(getInboxRows)
  const isLoading = useAnyWaiting(waitingKeyInboxRefresh, waitingKeyInboxSyncStarted)
  useOnMountOnce(() => {
    if (!hasLoaded) dispatch(createInboxRefresh({reason: 'componentNeverLoaded'}))
  })
  return (
    <ErrorBoundary>
      <Box style={styles.inbox}>
        {isSearching ? <InboxSearch header={<ChatInboxHeader />} /> : <Conversations rows={rows} />}
        <FailedElsewhere />
        {isLoading && <LoadingLine />}
      </Box>
    </ErrorBoundary>
  )
}

const Conversations = ({rows}: {rows: ReadonlyArray<InboxRowItem>}) => {
  const list = useRef<FlashListRef<InboxRowItem>>(null)
  const swipeCloseRef: SwipeCloseRef = useRef(undefined)
  const [visible, setVisible] = useState({first: -1, last: -1})
  const badgeMap = useSelector(({chat2}) => chat2.badgeMap)
  const isLong = useSelector(hasManyRows)
  useUnboxing(rows.slice(Math.max(0, visible.first), visible.last + 1))

  const noteVisible = ({viewableItems}: {viewableItems: Array<ViewToken<InboxRowItem>>}) =>
    setVisible({first: viewableItems[0]?.index ?? -1, last: viewableItems.at(-1)?.index ?? -1})
  const unread = findUnreadBelow(rows, badgeMap, visible.last)
  const scrollTo = (index: number, viewPosition: number) => {
    list.current?.scrollToIndex({animated: true, index, viewPosition})
  }
  return (
    <>
      <RecyclingList
        ref={list}
        data={rows}
        getItemType={getItemType}
        keyExtractor={getKey}
        ListEmptyComponent={<NoRows />}
        ListHeaderComponent={<ChatInboxHeader />}
        renderItem={({item}) => rowOf(item, swipeCloseRef)}
        onViewableItemsChanged={noteVisible}
      />
      {isLong && isSmall(rows[visible.last]) ? (
        <BigTeamsDivider scrollToTeams={() => scrollTo(rows.indexOf('divider'), 0)} />
      ) : (
        unread.count > 0 && (
          <UnreadShortcut unreadCount={unread.count} onClick={() => scrollTo(unread.index, 0.5)} />
        )
      )}
    </>
  )
}

const useStyles = styleSheetCreate(colors => ({
  inbox: {...globalStyles.flexOne, backgroundColor: colors.white},
}))
