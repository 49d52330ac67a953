import {fireEvent, render, screen} from '@testing-library/react-native'
import type {ReactNode} from 'react'
import {ScrollView, Text} from 'react-native'
import {makeSection, makeSingleRow, Sections} from '.'

const names = (letter: string, count: number) => Array.from({length: count}, (_, at) => `${letter}${at}`)

const section = (letter: string, count: number, rowHeight?: number) =>
  makeSection({
    data: names(letter, count),
    key: letter,
    keyOf: name => name,
    renderItem: ({item}) => <Text>{item}</Text>,
    rowHeight,
  })

const scroller = () => screen.UNSAFE_getByType(ScrollView)
const layOut = (text: string, height: number) =>
  fireEvent(screen.getByText(text), 'layout', {nativeEvent: {layout: {height, width: 300, x: 0, y: 0}}})
const scrollTo = (y: number) => fireEvent.scroll(scroller(), {nativeEvent: {contentOffset: {x: 0, y}}})
const drawn = () => screen.queryAllByText(/^[a-z]\d+$/).map(({props}) => `${props.children}`)
const open = (...sections: Parameters<typeof Sections>[0]['sections']) => {
  const page = (given: typeof sections) => <Sections header={<Text>Intro</Text>} sections={given} />
  const {rerender} = render(page(sections))
  layOut('Intro', 100)
  fireEvent(scroller(), 'layout', {nativeEvent: {layout: {height: 500, width: 300, x: 0, y: 0}}})
  return {change: (...given: typeof sections) => rerender(page(given))}
}

test('of thousands of even rows only those in view are drawn at first, and those around them later', () => {
  open(section('a', 3), section('b', 5000, 50))
  expect(drawn()).toEqual([...names('a', 3), ...names('b', 6)])
  scrollTo(100 + 3 * 40 + 2500 * 50)
  expect(drawn()).toEqual(expect.arrayContaining(['b2485', 'b2500', 'b2515']))
  expect(drawn().length).toBeLessThan(60)
})

test('rows of unlike heights come as far as they reach, and leave their room when they go', () => {
  open(section('a', 1000))
  for (const name of drawn()) layOut(name, 100)
  scrollTo(5000)
  expect(drawn()).toEqual(expect.arrayContaining(['a45', 'a50', 'a55']))
  expect(drawn()).not.toContain('a30')
})

test('a row that was empty is there once it has something to show', () => {
  const row = (content: ReactNode) => makeSingleRow('news', content)
  const {change} = open(row(<Text>b0</Text>), section('a', 200))
  layOut('b0', 0)
  layOut('Intro', 0)
  change(row(<Text>b1</Text>), section('a', 200))
  expect(drawn()).toContain('b1')
})

test('a row that becomes lower leaves its room to others', () => {
  const {change} = open(section('a', 200))
  for (const name of drawn()) layOut(name, 50)
  layOut('a0', 400)
  change(section('a', 200))
  expect(drawn()).not.toContain('a5')
  layOut('a0', 50)
  expect(drawn()).toContain('a7')
})
