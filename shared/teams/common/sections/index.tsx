import {Fragment, type ReactElement, useReducer, useState} from 'react'
import {Measured, ScrollView, SectionDivider} from '@/common-adapters'
import {scrollPause} from '@/common-adapters/lists/scroll-pause'
import {useRowsInView} from '@/common-adapters/lists/use-rows-in-view'
import {globalStyles} from '@/styles'
import {sum} from '@/util/lists'
import {makeHeights} from './heights'
import {MeasuredRows} from './measured-rows'
import type {Section} from './section'

export {makeSection, makeSingleRow} from './section'

interface Props {
  header?: ReactElement
  sections: ReadonlyArray<Section | false | undefined>
  /** A section's title stays at the top while its rows go by. */
  stickyTitles?: boolean
}

/** A page of sections, each with rows of a kind of its own, of which there may be thousands. */
export const Sections = ({header, sections, stickyTitles}: Props) => {
  // Heights become known between two drawings, which the compiler can't see.
  'use no memo'
  const [, drawAgain] = useReducer((times: number) => times + 1, 0)
  const [known] = useState(() => makeHeights(drawAgain))
  // All places count from the end of the header.
  let length = 0
  const placed = sections
    .filter(section => !!section)
    .map(section => {
      const {even, title} = section
      const heights = even ? [] : known.ofRows(section)
      const start = length + (title ? SectionDivider.height : 0)
      length = start + (even ? section.length * even.rowHeight : sum(heights))
      return {heights, section, start}
    })
  const {from, onHeaderHeight, onScroll, onViewHeight, to} = useRowsInView({
    firstRoom: 450,
    length,
    rowCount: sum(placed.map(({section}) => section.length)),
    step: 112,
  })
  const children = [
    <Measured key="header" onHeight={onHeaderHeight}>
      {header}
    </Measured>,
  ]
  const titles: Array<number> = []
  for (const {heights, section, start} of placed) {
    const {collapsed, even, key, onToggleCollapsed, showSpinner, title} = section
    const span = {from: from - start, to: to - start}
    if (title) {
      // Folding from there would take the user's place along. Nor may a title above stand over what isn't its own.
      if (onToggleCollapsed) titles.length = 0
      else titles.push(children.length)
      children.push(
        <SectionDivider
          key={`title ${key}`}
          collapsed={collapsed}
          label={title}
          showSpinner={showSpinner}
          onToggleCollapsed={onToggleCollapsed}
        />
      )
    }
    children.push(
      <Fragment key={`rows ${key}`}>
        {even ? (
          even.draw(span)
        ) : (
          <MeasuredRows {...span} heights={heights} known={known} section={section} />
        )}
      </Fragment>
    )
  }
  return (
    <Measured style={globalStyles.flexOne} onHeight={onViewHeight}>
      <ScrollView
        scrollEventThrottle={scrollPause}
        stickyHeaderIndices={stickyTitles ? titles : undefined}
        onScroll={onScroll}
      >
        {children}
      </ScrollView>
    </Measured>
  )
}
