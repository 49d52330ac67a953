import {memo} from 'react'
import {Box, Measured} from '@/common-adapters'
import {sum} from '@/util/lists'
import type {Heights} from './heights'
import type {Section} from './section'

interface RowProps {
  index: number
  known: Heights
  section: Section
}

const Row = memo(({index, known, section}: RowProps) => (
  <Measured onHeight={height => known.note(section, index, height)}>{section.renderRow(index)}</Measured>
))

interface Props extends Omit<RowProps, 'index'> {
  from: number
  heights: ReadonlyArray<number>
  to: number
}

/** Draws the rows between two places, and leaves as much room as the others take. */
export const MeasuredRows = ({from, heights, known, section, to}: Props) => {
  const starts = [0]
  for (const height of heights) starts.push((starts.at(-1) ?? 0) + height)
  // A row without a height may yet get one, which only those that are drawn tell.
  const isInView = (_: number, index: number) =>
    (starts[index + 1] ?? 0) >= from && (starts[index] ?? 0) <= to
  const first = heights.findIndex(isInView)
  const last = heights.findLastIndex(isInView)
  if (first < 0) return <Box style={{height: sum(heights)}} />
  return (
    <>
      {first > 0 && <Box style={{height: starts[first]}} />}
      {heights.slice(first, last + 1).map((_, at) => (
        <Row key={section.keyAt(first + at)} index={first + at} known={known} section={section} />
      ))}
      {last < heights.length - 1 && <Box style={{height: sum(heights.slice(last + 1))}} />}
    </>
  )
}
