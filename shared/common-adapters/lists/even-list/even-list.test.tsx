/*
 * Checks a list of equally high rows by what it draws once it is told its sizes and scrolled. No
 * layout happens here, so the tests send the heights themselves: 70 for the header, 400 for the
 * view, with titles of 20 and rows of 50. The places that they scroll to and expect are sums of
 * these numbers.
 */
import {act, fireEvent, render, screen} from '@testing-library/react-native'
import {type ComponentProps, createRef, useState} from 'react'
import {ScrollView, Text} from 'react-native'
import {EvenList, type EvenListRef} from '.'

const named = (letter: string, count: number) => Array.from({length: count}, (_, at) => `${letter}${at}`)

const section = (key: string, items: ReadonlyArray<string>) => ({items, key, title: <Text>{key}</Text>})

/** Keeps the name that it first showed. */
const Row = ({name}: {name: string}) => <Text testID={useState(name)[0]}>{name}</Text>

type Props = ComponentProps<typeof EvenList<string>>

const list = (props: Pick<Props, 'onSectionChange' | 'ref' | 'sections'>) => (
  <EvenList
    header={<Text>Intro</Text>}
    initialRows={2}
    keyOf={name => name}
    renderItem={({item}) => <Row name={item} />}
    rowHeight={50}
    titleHeight={20}
    {...props}
  />
)

const scroller = () => screen.UNSAFE_getByType(ScrollView)
const sized = (height: number) => ({nativeEvent: {layout: {height, width: 300, x: 0, y: 0}}})
const measure = () => {
  // Both heights are needed before the list leaves its first guess of two rows. The header's event
  // climbs from its text to the handler around it.
  fireEvent(screen.getByText('Intro'), 'layout', sized(70))
  fireEvent(scroller(), 'layout', sized(400))
}
const scrollTo = (y: number) => fireEvent.scroll(scroller(), {nativeEvent: {contentOffset: {x: 0, y}}})
/**
 * The pattern leaves out the header and the titles. The names come in the order of the cells,
 * which after a scroll need not be that of the list.
 */
const drawn = () => screen.queryAllByText(/^[a-z]\d+$/).map(({props}) => `${props.children}`)

test('only the rows in view are drawn at first, and those around them once the list moves', () => {
  render(list({sections: [section('A', named('a', 10_000))]}))
  expect(drawn()).toEqual(named('a', 2))
  measure()
  // Of the 400 points, 70 go to the header and 20 to the title. The other 310 hold six rows and a
  // part of the seventh.
  expect(drawn()).toEqual(named('a', 7))

  scrollTo(70 + 20 + 5000 * 50)
  expect(drawn()).toEqual(expect.arrayContaining(['a4985', 'a5000', 'a5007', 'a5022']))
  // With 1000 points drawn on either side, these are a4979 to a5027, 49 rows.
  expect(drawn().length).toBeLessThan(55)
})

test('the rows that the keyboard covers stay', () => {
  render(list({sections: [section('A', named('a', 10_000))]}))
  measure()
  fireEvent(scroller(), 'layout', sized(150))
  // The list keeps the greatest height it was told. With 150 only two rows would be left.
  expect(drawn()).toEqual(named('a', 7))
})

test('a list that has become shorter shows its end, wherever it was', () => {
  const {rerender} = render(list({sections: [section('A', named('a', 10_000))]}))
  measure()
  scrollTo(100_000)
  rerender(list({sections: [section('A', named('a', 3))]}))
  expect(drawn().sort()).toEqual(named('a', 3))
})

test('an item keeps its row wherever it moves, and nobody takes over the row of one that is gone', () => {
  const {rerender} = render(list({sections: [section('A', ['a1', 'a2'])]}))
  measure()
  rerender(list({sections: [section('A', ['a3', 'a1'])]}))
  // The second list is a new array, so `a3` must get a fresh cell and not that of `a2`. In a used
  // one it would still carry the older test ID.
  expect(screen.getByTestId('a1')).toHaveTextContent('a1')
  expect(screen.getByTestId('a3')).toHaveTextContent('a3')
})

test('a row that was scrolled away is used again', () => {
  render(list({sections: [section('A', named('a', 10_000))]}))
  measure()
  scrollTo(250_000)
  // The items are the same array here, so the cell of `a0` goes to a row far down, which shows
  // another name under the old ID.
  expect(screen.getByTestId('a0')).not.toHaveTextContent('a0')
})

test('a section can be reached unseen, and the one at the top is told', () => {
  const ref = createRef<EvenListRef>()
  const onSectionChange = jest.fn()
  const sections = ['a', 'b', 'c'].map(letter => section(letter.toUpperCase(), named(letter, 100)))
  render(list({onSectionChange, ref, sections}))
  measure()
  const second = 70 + 20 + 100 * 50
  scrollTo(second - 10)
  expect(onSectionChange).not.toHaveBeenCalled()
  // Half a point short still counts as there, since the list allows for one point. Ten points
  // short, as above, does not.
  scrollTo(second - 0.5)
  scrollTo(second + 300)
  // Told once, on arrival: scrolling on within the section adds no call.
  expect(onSectionChange.mock.calls).toEqual([[1]])
  expect(drawn()).toEqual(expect.arrayContaining(['a99', 'b0', 'b10']))

  const jump = jest.spyOn(scroller().instance, 'scrollTo')
  act(() => ref.current?.scrollToSection(2))
  expect(jump).toHaveBeenCalledWith({animated: false, y: second + 20 + 100 * 50})
})
