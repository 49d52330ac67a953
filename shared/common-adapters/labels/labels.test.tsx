/*
 * Draws the small labels and the line of avatars, and checks the text, size and padding that come
 * out.
 */
import {render, screen} from '@testing-library/react-native'
import {Provider} from 'react-redux'
import {makeStore} from '@/app/store'
import {AvatarLine} from '../avatar/avatar-line'
import {Badge} from './badge'
import {Meta} from './meta'

const people = ['alice', 'bob', 'carol', 'dave', 'erin']

// With five people and room for three, the names stop at "carol" and the rest become "+2".
test.each([
  [3, ['alice', 'bob', 'carol'], '+2'],
  [5, people, undefined],
  [undefined, people, undefined],
])('a line of at most %s people', (maxShown, shown, others) => {
  render(
    <Provider store={makeStore().store}>
      <AvatarLine layout="horizontal" maxShown={maxShown} size={32} usernames={people} />
    </Provider>
  )
  expect(screen.getByLabelText(/./)).toHaveProp('aria-label', shown.join(', '))
  // Without a remainder the query finds nothing, so the optional chain gives the `undefined` that
  // the table expects.
  expect(screen.queryByText(/^\+/)?.props.children).toBe(others)
})

test('a badge shows any number whole, and none for 0', () => {
  render(<Badge badgeNumber={1234} />)
  screen.getByText('1234')
  render(<Badge badgeNumber={0} />)
  // A 0 counts as no number, so only the pill is left, round at its default height.
  expect(screen.root).toHaveStyle({borderRadius: 20, height: 20, minWidth: 20})
  expect(screen.queryByText(/./)).toBeNull()
})

test.each([
  [{title: 'decrypting...'}, 'DECRYPTING...'],
  [{noUppercase: true, title: 'decrypting...'}, 'decrypting...'],
  [{title: 12}, '12'],
])('the label %j', (props, text) => {
  render(<Meta {...props} size="Small" style={{paddingHorizontal: 10}} />)
  screen.getByText(text)
  // The small size's padding of 2 comes after the caller's style and so beats its 10.
  expect(screen.root).toHaveStyle({paddingHorizontal: 2})
})
