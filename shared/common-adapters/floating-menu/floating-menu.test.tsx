import {fireEvent, render, screen} from '@testing-library/react-native'
import {WithPopups} from '../testing'
import {Text} from '../text'
import {FloatingMenu} from '.'

test('a choice closes the menu and is then carried out', () => {
  const calls: Array<string> = []
  const call = (name: string) => () => {
    calls.push(name)
  }
  render(
    <WithPopups>
      <FloatingMenu
        closeOnSelect
        visible
        closeText="Not now"
        items={[
          'Divider',
          false,
          {onClick: call('edit'), title: 'Edit'},
          {disabled: true, onClick: call('pin'), title: 'Pin'},
          {onClick: call('frame'), unWrapped: true, view: <Text type="Body">React</Text>},
        ]}
        onHidden={call('hidden')}
      />
    </WithPopups>
  )
  for (const title of ['Pin', 'React', 'Edit', 'Not now']) fireEvent.press(screen.getByText(title))
  expect(calls).toEqual(['hidden', 'edit', 'hidden'])
})
