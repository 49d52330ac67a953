/*
 * Feeds a table of drops to the hook and reads the outcome from the payloads that the store's
 * mocked dispatch was called with. Each case is dropped twice: where the user can't write it must
 * dispatch nothing, and elsewhere it must yield the expected text, paths and titles.
 */
import {renderHook} from '@testing-library/react-native'
import {Provider} from 'react-redux'
import {makeConversationMeta} from '@/constants/chat'
import {stateWith, storeOf} from '@/constants/chat/testing'
import {BigMap} from '@/util/big-map'
import type {Dropped} from './drop-view-props'
import {useDrops} from './use-drops'

const text = (content: string): Dropped => ({content})
const file = (originalPath: string): Dropped => ({originalPath})

/**
 * A field that is left out has to come out undefined, so a case also states what must not happen:
 * the picture with its address expects neither paths nor titles.
 */
interface Expected {
  /** Of the files that get titles. */
  paths?: Array<string>
  /** What goes into the input. */
  text?: string
  titles?: Array<string>
}

test.each<[string, Dropped[], Expected]>([
  ['texts', [text('one'), text('two')], {text: 'one\rtwo'}],
  ['a file with a caption', [text('Look'), file('/a.png')], {paths: ['/a.png'], titles: ['Look']}],
  ['a picture with its address', [text('https://x.org/'), file('/a.png')], {text: 'https://x.org/'}],
  ['files and a text', [file('/a'), text('Look'), file('/b')], {paths: ['/a', '/b'], text: 'Look'}],
])('dropping %s', (_, items, expected) => {
  const drop = (cannotWrite: boolean) => {
    const store = storeOf(
      stateWith({
        chat2: {metaMap: new BigMap([['ab', {...makeConversationMeta(), cannotWrite}]])},
      })
    )
    const {result} = renderHook(() => useDrops('ab'), {
      wrapper: ({children}) => <Provider store={store}>{children}</Provider>,
    })
    result.current.onDropped(items)
    return store.dispatch.mock.calls.map(([action]) => action.payload)
  }
  expect(drop(true)).toEqual([])
  const payloads = drop(false)
  // Only the request for titles has a `path`; the props of its first entry hold the files.
  const asked = payloads.find(({path}) => path)?.path[0].props
  expect({
    paths: asked?.pathAndOutboxIDs.map(({path}: {path: string}) => path),
    text: payloads.find(payload => payload.text)?.text.stringValue(),
    titles: asked?.titles,
  }).toEqual(expected)
})
