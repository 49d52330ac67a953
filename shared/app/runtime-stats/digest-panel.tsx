/*
 * Shows a short list of recent operations in a panel that folds. Events gather in a queue as they
 * arrive, and an interval hands them to tick, which merges them into the rows that are drawn.
 * Folding hides the rows but leaves the hook running, so the counts go on meanwhile.
 */
import {useEffect, useRef, useState} from 'react'
import {Pressable} from 'react-native'
import {Box2, Text} from '@/common-adapters'
import type {RuntimeStats} from '@/constants/protocol/calls/runtime-stats'
import {styleSheetCreate} from '@/styles'
import {useInterval} from '@/util/use-timers'
import {type DigestRow, tick} from './digest'

const useDigest = (events: RuntimeStats['perfEvents']) => {
  const [rows, setRows] = useState<ReadonlyArray<DigestRow>>([])
  // A ref, because filling the queue changes nothing on the screen until the next tick.
  const queue = useRef<ReadonlyArray<string>>([])
  // Figures come more often than events; the same list again holds nothing new.
  useEffect(() => {
    // Equal messages stay separate entries, since tick counts them one by one.
    queue.current = [...queue.current, ...(events ?? []).map(({message}) => message)]
  }, [events])
  useInterval(() => {
    // The queue is read and emptied before the rows are set, as the updater may run later, when
    // the ref is already cleared. An empty list is handed on too: without it no row would ever go
    // blank.
    const messages = queue.current
    queue.current = []
    setRows(shown => tick(shown, messages))
  }, 2000)
  return rows
}

/** What the service was busy with of late, at the right edge. A tap folds it. */
export const DigestPanel = ({events}: {events: RuntimeStats['perfEvents']}) => {
  const styles = useStyles()
  const rows = useDigest(events)
  const [isOpen, setOpen] = useState(true)
  return (
    <Pressable
      accessibilityLabel="Recent operations of the service"
      accessibilityState={{expanded: isOpen}}
      role="button"
      style={[styles.panel, isOpen ? styles.open : styles.folded]}
      onPress={() => setOpen(!isOpen)}
    >
      {isOpen && (
        <Box2 direction="vertical" fullWidth style={styles.rows}>
          {rows.map(
            ({count, label, updated}) =>
              label && (
                <Text
                  key={label}
                  type={updated ? 'BodyTinyBold' : 'BodyTiny'}
                  lineClamp={1}
                  style={styles.row}
                >
                  {`${count > 1 ? count : ''} ${label}`}
                </Text>
              )
          )}
        </Box2>
      )}
    </Pressable>
  )
}

const useStyles = styleSheetCreate(colors => ({
  folded: {backgroundColor: colors.yellow, minHeight: 60, width: 20},
  open: {width: 130},
  panel: {position: 'absolute', right: 0, top: 20},
  row: {color: colors.whiteOrWhite, fontFamily: 'Courier', fontSize: 12, lineHeight: 16},
  rows: {backgroundColor: 'rgba(0,0,0, 0.3)', justifyContent: 'flex-end', minHeight: 60},
}))
