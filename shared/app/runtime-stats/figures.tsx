/*
 * Draws a strip of small figures from one stats object: the load of a process, two activity flags
 * and two flags for compacting databases. Each text goes through Figure, which looks its colour up
 * in the theme by name. Nothing is kept between renders, so the strip shows just what the given
 * object says.
 */
import {Box2, Text} from '@/common-adapters'
import type {ProcessStats, RuntimeStats} from '@/constants/protocol/calls/runtime-stats'
import {DbType, StatsSeverityLevel} from '@/constants/protocol/zarnith1'
import {type ColorName, styleSheetCreate, useColors} from '@/styles'

const Figure = ({color = 'whiteOrGreenDark', text}: {color?: ColorName; text: string}) => {
  const styles = useStyles()
  const colors = useColors()
  return (
    <Text type="BodyTiny" style={[styles.figure, {color: colors[color]}]}>
      {text}
    </Text>
  )
}

/**
 * When the flag is off, the colour is undefined, which lets the default of Figure apply.
 */
const Flag = ({label, on}: {label: string; on: boolean}) => (
  <Figure color={on ? 'yellowOrYellowAlt' : undefined} text={`${label}: ${on ? 'YES' : 'NO'}`} />
)

/**
 * A severity without an entry here gives undefined, and so the default colour as well.
 */
const severityColors = new Map<StatsSeverityLevel, ColorName>([
  [StatsSeverityLevel.warning, 'yellowOrYellowAlt'],
  [StatsSeverityLevel.severe, 'red'],
])

const Process = ({stats}: {stats: ProcessStats}) => (
  <Box2 direction="vertical" alignItems="flex-end">
    <Box2 direction="horizontal" gap="xxtiny">
      <Figure color={severityColors.get(stats.cpuSeverity)} text={`C:${stats.cpu}`} />
      <Figure color={severityColors.get(stats.residentSeverity)} text={`R:${stats.resident}`} />
      <Figure text={`V:${stats.virt}`} />
      <Figure text={`F:${stats.free}`} />
    </Box2>
    <Box2 direction="horizontal" gap="xxtiny">
      <Figure text={`GH:${stats.goheap}`} />
      <Figure text={`GS:${stats.goheapsys}`} />
      <Figure text={`GR:${stats.goreleased}`} />
    </Box2>
  </Box2>
)

/**
 * These two groups feed the flags LC and LK; a database whose type is in neither list shows in
 * neither flag.
 */
const chatDbs: ReadonlyArray<DbType> = [DbType.main, DbType.chat]
const fileDbs: ReadonlyArray<DbType> = [
  DbType.fsBlockCache,
  DbType.fsBlockCacheMeta,
  DbType.fsSyncBlockCache,
  DbType.fsSyncBlockCacheMeta,
]

/**
 * One database of the group with either kind of compaction is enough. Without any dbStats the
 * answer is false, so the flag reads NO instead of vanishing.
 */
const isCompacting = (stats: RuntimeStats, types: ReadonlyArray<DbType>) =>
  (stats.dbStats ?? []).some(db => types.includes(db.type) && (db.memCompActive || db.tableCompActive))

/** What the service takes of the phone, in its bottom right corner. Touches go through. */
export const Figures = ({stats}: {stats: RuntimeStats}) => {
  const styles = useStyles()
  // Only the first process is shown. If the list is absent or empty, this part is left out and the
  // flags stay.
  const process = stats.processStats?.[0]
  return (
    <Box2 direction="horizontal" gap="xtiny" pointerEvents="none" style={styles.strip}>
      {process && <Process stats={process} />}
      <Box2 direction="vertical">
        <Flag label="CLA" on={stats.convLoaderActive} />
        <Flag label="SSA" on={stats.selectiveSyncActive} />
      </Box2>
      <Box2 direction="vertical">
        <Flag label="LC" on={isCompacting(stats, chatDbs)} />
        <Flag label="LK" on={isCompacting(stats, fileDbs)} />
      </Box2>
    </Box2>
  )
}

const useStyles = styleSheetCreate(colors => ({
  figure: {fontFamily: 'Courier', fontSize: 10, lineHeight: 14},
  strip: {backgroundColor: colors.blackOrBlack, bottom: 0, position: 'absolute', right: 0},
}))
