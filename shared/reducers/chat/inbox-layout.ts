import deepEqual from 'fast-deep-equal/es6'
import type {
  List,
  UIInboxBigTeamRow,
  UIInboxLayout,
  UIInboxSmallTeamRow,
} from '@/constants/protocol/calls/chat-records'
import {SnippetDecoration, UIInboxBigTeamRowTyp} from '@/constants/protocol/chat1/enums'
import {sameItems} from '@/util/memoize'

/** How many rows in a row may have changed or gone before the two lists are taken for different ones. */
const reach = 10

const keep = <Row>(old: List<Row> | undefined, rows: List<Row> | undefined) => {
  if (!old || !rows) return rows
  let next = 0
  const kept = rows.map(row => {
    for (let place = next; place < next + reach; place++) {
      const before = old[place]
      if (!before || !deepEqual(before, row)) continue
      next = place + 1
      return before
    }
    return row
  })
  return sameItems(old, kept) ? old : kept
}

const isNamed = ({convID, name}: UIInboxSmallTeamRow) => !!convID && typeof name === 'string'
const isWhole = (row: UIInboxBigTeamRow) =>
  row.state === UIInboxBigTeamRowTyp.channel ? !!row.channel?.convID : !!row.label?.id

/** A text that explodes would stay here, since the next layout may not come before much later. */
const withoutExploding = (row: UIInboxSmallTeamRow) =>
  row.snippetDecoration === SnippetDecoration.explodingMessage ? {...row, snippet: ''} : row

/** Without the rows that lead nowhere. */
export const withWholeRows = (layout: UIInboxLayout): UIInboxLayout => ({
  ...layout,
  bigTeams: layout.bigTeams?.filter(isWhole),
  smallTeams: layout.smallTeams?.filter(isNamed).map(withoutExploding),
  widgetList: layout.widgetList?.filter(isNamed).map(withoutExploding),
})

/**
 * The new layout with the old one's rows wherever they say the same. Each new message brings a whole layout,
 * but moves one row up and leaves the others in their order.
 */
export const keepRows = (old: UIInboxLayout | null, layout: UIInboxLayout): UIInboxLayout => ({
  ...layout,
  bigTeams: keep(old?.bigTeams, layout.bigTeams),
  smallTeams: keep(old?.smallTeams, layout.smallTeams),
  widgetList: keep(old?.widgetList, layout.widgetList),
})
