import deepEqual from 'fast-deep-equal'
import type {List, UIInboxBigTeamRow, UIInboxLayout} from '@/constants/protocol/calls/chat-records'
import {UIInboxBigTeamRowTyp} from '@/constants/protocol/chat1/enums'
import {sameItems} from '@/util/memoize'

const keep = <Row>(old: List<Row> | undefined, rows: List<Row> | undefined, idOf: (row: Row) => string) => {
  if (!old || !rows) return rows
  const before = new Map(old.map(row => [idOf(row), row]))
  const kept = rows.map(row => {
    const same = before.get(idOf(row))
    return same && deepEqual(same, row) ? same : row
  })
  return sameItems(old, kept) ? old : kept
}

const idOfBigTeamRow = (row: UIInboxBigTeamRow) =>
  row.state === UIInboxBigTeamRowTyp.label ? row.label.id : row.channel.convID

/** The new layout with the old one's rows where they say the same: each new message brings a whole layout. */
export const keepRows = (old: UIInboxLayout | null, layout: UIInboxLayout): UIInboxLayout => ({
  ...layout,
  bigTeams: keep(old?.bigTeams, layout.bigTeams, idOfBigTeamRow),
  smallTeams: keep(old?.smallTeams, layout.smallTeams, ({convID}) => convID),
  widgetList: keep(old?.widgetList, layout.widgetList, ({convID}) => convID),
})
