/*
 * Mounts three components on a mocked key binder and checks who hears a key as they close in turn.
 * No real key is pressed: `press` calls the handler that was last given to `bind` for it.
 */
import {renderHook} from '@testing-library/react-native'
import {bind, unbind} from '@/platform/key-bindings'
import {useHotKey} from './hot-key'

jest.mock('@/platform/key-bindings')

test('a key goes to the newest component that wants it, and back when that one closes', () => {
  const pressed: Array<string> = []
  const open = (name: string, keys: Array<string>) =>
    renderHook(() => useHotKey(keys, key => pressed.push(`${name} ${key}`)))
  const press = (key: string) =>
    jest
      .mocked(bind)
      .mock.calls.findLast(([bound]) => bound === key)?.[1](key)

  const screen = open('screen', ['esc', 'mod+n'])
  const menu = open('menu', ['esc'])
  const search = open('search', ['esc'])
  menu.unmount()
  press('esc')
  press('mod+n')
  search.unmount()
  press('esc')
  expect(pressed).toEqual(['search esc', 'screen mod+n', 'screen esc'])
  // "esc" passed from one taker to the next, which binds it again; only a key without takers is
  // unbound.
  expect(unbind).not.toHaveBeenCalled()
  screen.unmount()
  expect(jest.mocked(unbind).mock.calls).toEqual([['esc'], ['mod+n']])
})
