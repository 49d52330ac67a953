/*
 * Draws the popup that the suggestion lists share: a menu of rows, a spinner and a note about bot
 * commands. The caller passes items that are already filtered, a renderer for the rows and a
 * transformer. A click runs the transformer on the row's item and hands the text to onSelected,
 * which puts it into the input. The store is read only for the note.
 */
import type {FlashListRef} from '@shopify/flash-list'
import {type ReactNode, useRef} from 'react'
import {useWindowDimensions} from 'react-native'
import {
  Avatar,
  Box,
  ClickableBox,
  type ListRow,
  ProgressIndicator,
  RecyclingList,
  Text,
} from '@/common-adapters'
import {keepFocus} from '@/common-adapters/inputs/keep-focus'
import type {ConversationIDKey} from '@/constants/chat'
import {UIBotCommandsUpdateStatusTyp} from '@/constants/protocol/chat1'
import {globalMargins, styleSheetCreate} from '@/styles'
import {useDepChangeEffect, useSelector} from '@/util/container'

/** What the list of every kind is given. */
export interface ListProps {
  conversationIDKey: ConversationIDKey
  /** What has been typed after the marker. */
  filter: string
  marker: string
  /** Takes what is to replace the word. */
  onSelected: (text: string) => void
}

interface Props<Item> extends ListProps {
  items: ReadonlyArray<Item>
  /**
   * Keeps the popup open without items, one row high, so that the spinner has a place.
   */
  loading?: boolean
  renderItem: (row: ListRow<Item>) => ReactNode
  /**
   * The height of the whole list is computed from this and each row is cut off at it, so what
   * renderItem returns has to fit.
   */
  rowHeight?: number
  /** What a choice puts into the input. */
  transformer: (item: Item) => string
}

/**
 * A status that isn't listed here gives undefined and so no note.
 */
const botNotes: Partial<Record<UIBotCommandsUpdateStatusTyp, string>> = {
  [UIBotCommandsUpdateStatusTyp.failed]: 'Failed to update bot commands',
  [UIBotCommandsUpdateStatusTyp.updating]: 'Updating bot commands...',
}

export const SuggestionList = <Item,>({
  conversationIDKey,
  filter,
  items,
  loading,
  onSelected,
  renderItem,
  rowHeight = 48,
  transformer,
}: Props<Item>) => {
  const styles = useStyles()
  const list = useRef<FlashListRef<Item>>(null)
  // Rows get at most half the window. At the default height 3 items take 144, while 20 would need
  // 960 and get 400 in a window 800 high; the rest is reached by scrolling.
  const room = useWindowDimensions().height / 2
  // A conversation without a status counts as blank. The selector returns the text itself, so a
  // change between two statuses without a note causes no render.
  const botNote = useSelector(
    ({chat2}) =>
      botNotes[chat2.botCommandsUpdateStatusMap.get(conversationIDKey) ?? UIBotCommandsUpdateStatusTyp.blank]
  )
  // A new filter brings other rows, and a list left scrolled down would hide the first of them.
  // Items that arrive under the same filter don't move it.
  useDepChangeEffect(() => {
    if (list.current?.getAbsoluteLastScrollOffset()) list.current.scrollToTop()
  }, [filter])
  // Has to stay below the hooks, which must run in the same order at every render. A note alone is
  // enough to keep the popup.
  if (items.length === 0 && !loading && !botNote) return null
  return (
    <Box {...keepFocus} style={styles.panel}>
      <Box
        aria-label="Suggestions"
        role="menu"
        style={[styles.rows, {height: Math.min((items.length || Number(!!loading)) * rowHeight, room)}]}
      >
        <RecyclingList
          ref={list}
          data={items}
          // Each letter changes all rows, so there are few more than can be seen.
          drawDistance={rowHeight}
          keyboardShouldPersistTaps="always"
          renderItem={row => (
            <ClickableBox
              role="menuitem"
              style={[styles.row, {height: rowHeight}, row.index === 0 && styles.first]}
              onClick={() => onSelected(transformer(row.item))}
            >
              {renderItem(row)}
            </ClickableBox>
          )}
        />
        {loading && <ProgressIndicator style={styles.spinner} />}
      </Box>
      {botNote && (
        <Text center style={styles.note} type="BodyTiny">
          {botNote}
        </Text>
      )}
    </Box>
  )
}

/** A team as a whole, or one of its channels. */
export interface TeamItem {
  /**
   * Empty for the team as a whole.
   */
  channelname: string
  teamname: string
}

export const TeamSuggestion = ({channelname, teamname}: TeamItem) => (
  <>
    <Avatar size={32} teamname={teamname} />
    <Text lineClamp={1} type="BodyBold">
      {channelname ? `${teamname} #${channelname}` : teamname}
    </Text>
  </>
)

const useStyles = styleSheetCreate(colors => ({
  first: {backgroundColor: colors.blueLighter2},
  note: {padding: globalMargins.xtiny},
  panel: {backgroundColor: colors.white, borderColor: colors.black_10, borderTopWidth: 3, flexShrink: 1},
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: globalMargins.tiny,
    overflow: 'hidden',
    paddingHorizontal: globalMargins.tiny,
  },
  rows: {flexShrink: 1},
  spinner: {bottom: globalMargins.tiny, position: 'absolute', right: globalMargins.small},
}))
