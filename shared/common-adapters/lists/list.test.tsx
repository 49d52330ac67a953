/*
 * Gives each row a count of its own presses, then changes the items, to see that the count follows
 * the item and not the place.
 */
import {fireEvent, render, screen} from '@testing-library/react-native'
import {useState} from 'react'
import {Text} from '../text/text'
import {List} from './list'

const Row = ({name}: {name: string}) => {
  const [presses, setPresses] = useState(0)
  return <Text type="Body" onClick={() => setPresses(presses + 1)}>{`${name} ${presses}`}</Text>
}

test('a row keeps its state while its item stays, wherever that goes', () => {
  const list = (names: ReadonlyArray<string>) => (
    <List items={names} renderItem={({item}) => <Row name={item} />} />
  )
  const {rerender} = render(list(['alice', 'bob']))
  for (const row of screen.getAllByText(/0/)) fireEvent.press(row)
  rerender(list(['carol', 'alice']))
  expect(screen.getByText('alice 1')).toBeOnTheScreen()
  // Carol now stands where Alice was pressed, and must still begin at 0.
  expect(screen.getByText('carol 0')).toBeOnTheScreen()
})
