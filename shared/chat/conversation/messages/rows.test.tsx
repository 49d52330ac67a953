import {act, render} from '@testing-library/react-native'
import {Profiler} from 'react'
import {Provider} from 'react-redux'
import {openChatWith} from '@/actions/chat/testing'
import {Separator} from '../thread/separator'
import {ConvoIDContext} from './contexts'
import {MessageRow} from './row'

beforeEach(() => jest.useFakeTimers())

test('what happens to one message draws no other row again', async () => {
  const {does, id, message, open, ordinals, says, store} = await openChatWith('bob')
  await open(id)
  const drawn = new Set<number>()
  render(
    <Provider store={store}>
      <ConvoIDContext value={id}>
        {ordinals().map(ordinal => (
          <Profiler key={ordinal} id={`${ordinal}`} onRender={() => drawn.add(ordinal)}>
            <Separator ordinal={ordinal} />
            <MessageRow ordinal={ordinal} />
          </Profiler>
        ))}
      </ConvoIDContext>
    </Provider>
  )
  expect(drawn.size).toBe(ordinals().length)
  drawn.clear()
  await act(() => says('bob', 'hi'))
  expect([...drawn]).toEqual([])

  const edited = ordinals().find(ordinal => message(ordinal)?.author === 'bob') ?? 0
  const target = {messageID: edited, outboxID: null}
  await act(() => does('bob', 'postEditNonblock', {body: 'Better', target}))
  expect([...drawn]).toEqual([edited])
})
