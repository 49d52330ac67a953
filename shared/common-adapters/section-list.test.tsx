/*
 * Draws three sections of 30 rows with known heights, scrolls by made-up events, and checks which
 * rows are drawn, which section is reported and where a jump lands. The events supply the sizes
 * that no real layout gives here, so they must come before the scrolling.
 */
import {act, fireEvent, render, screen} from '@testing-library/react-native'
import {SectionList as PlatformSectionList, ScrollView, Text} from 'react-native'
import {SectionList} from './section-list'

const rows = (name: string, count: number) => Array.from({length: count}, (_, index) => `${name}${index}`)
const sections = [
  {data: rows('a', 30), key: 'a', renderItem: ({item}: {item: string}) => <Text>{`own ${item}`}</Text>},
  {data: rows('b', 30), key: 'b'},
  {data: rows('c', 30), key: 'c'},
]

test('rows are found by their heights, and the section at the top is told', () => {
  jest.useFakeTimers()
  const onSectionChange = jest.fn()
  render(
    <SectionList
      getItemHeight={item => (item === 'a0' ? 0 : 50)}
      getSectionHeaderHeight={index => (index === 2 ? 100 : 20)}
      initialNumToRender={3}
      ListHeaderComponent={<Text>Intro</Text>}
      renderItem={({item}) => <Text>{item}</Text>}
      renderSectionHeader={({section}) => <Text>{section.key}</Text>}
      sections={sections}
      testID="list"
      onSectionChange={onSectionChange}
    />
  )
  // The section's own `renderItem` wins over the list's, and row 20 lies beyond the first batch.
  screen.getByText('own a1')
  expect(screen.queryByText('own a20')).toBeNull()

  const list = screen.getByTestId('list')
  // The list adds this height to every offset; without it they would all be 70 too small.
  fireEvent(screen.getByText('Intro'), 'layout', {
    nativeEvent: {layout: {height: 70, width: 300, x: 0, y: 0}},
  })
  fireEvent(list, 'layout', {nativeEvent: {layout: {height: 200, width: 300, x: 0, y: 0}}})
  fireEvent(list, 'contentSizeChange', 300, 4700)
  const scrollTo = (y: number) => {
    fireEvent.scroll(list, {
      nativeEvent: {
        contentOffset: {x: 0, y},
        contentSize: {height: 4700, width: 300},
        layoutMeasurement: {height: 200, width: 300},
      },
    })
    act(() => jest.runOnlyPendingTimers())
  }
  // Intro 70, header 20, `a0` with no height and 29 rows of 50 make 1540. So 1480 is still in the
  // first section, while 1550 and 1840 are both in the second, which is told once.
  const secondSection = 70 + 20 + 29 * 50
  scrollTo(secondSection - 60)
  expect(onSectionChange).not.toHaveBeenCalled()
  scrollTo(secondSection + 10)
  scrollTo(secondSection + 300)
  expect(onSectionChange.mock.calls).toEqual([[sections[1]]])

  // Row 0 is the header of the third section: 1540 + 20 + 1500 = 3060.
  const jump = jest.spyOn(screen.UNSAFE_getByType(ScrollView).instance, 'scrollTo')
  act(() =>
    screen
      .UNSAFE_getByType(PlatformSectionList)
      .instance.scrollToLocation({animated: false, itemIndex: 0, sectionIndex: 2})
  )
  expect(jump).toHaveBeenCalledWith({animated: false, y: secondSection + 20 + 30 * 50})
})
