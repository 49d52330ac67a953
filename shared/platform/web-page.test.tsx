/*
 * Checks both ways in which the native page is drawn: with `css` the text is fetched and wrapped
 * in a page of its own, without it the view loads the address itself. `draw` returns the props of
 * the views it finds, so the tests can look at what the view was given, as no real browser runs
 * here.
 */
import {act, screen} from '@testing-library/react-native'
import {WebView} from 'react-native-webview'
import {wait} from '@/app/testing'
import {renderInClient} from '@/common-adapters/testing'
import {WebPage} from './web-page'

beforeEach(() => {
  jest.useFakeTimers()
})

const draw = async (css?: string) => {
  const onError = jest.fn()
  const url = 'http://127.0.0.1/file?path=notes.txt'
  const rest = {
    mayGoTo: () => false,
    onError,
    onLoadEnd: jest.fn(),
    onLoadStart: jest.fn(),
    onProgress: jest.fn(),
  }
  const {service} = await renderInClient(<WebPage isForeign autoPlay={false} css={css} url={url} {...rest} />)
  await act(async () => {})
  // The query accepts finding nothing, as a text that fails to load draws no view.
  return {onError, service, views: screen.UNSAFE_queryAllByType(WebView).map(({props}) => props)}
}

test("no script of somebody else's file runs, and a text is nothing but words, which stay nowhere", async () => {
  const load = jest
    .spyOn(globalThis, 'fetch')
    .mockResolvedValue(new Response('1 < 2 &amp; <script>steal()</script>'))
  const {views} = await draw('pre {color: red}')
  // The ampersand of `&amp;` is escaped too and gives `&#38;amp;`, so the reader sees the file's
  // own characters. A `>` can stay, because without `<` it opens no tag.
  expect(views).toMatchObject([
    {
      javaScriptEnabled: false,
      source: {
        html: expect.stringContaining('<pre>1 &#60; 2 &#38;amp; &#60;script>steal()&#60;/script></pre>'),
      },
    },
  ])
  expect(load).toHaveBeenCalledWith(expect.anything(), {headers: {'Cache-Control': 'no-store'}})
  expect((await draw()).views).toMatchObject([{javaScriptEnabled: false, setSupportMultipleWindows: false}])
})

test('a text that is not to be had says so', async () => {
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response('', {status: 404}))
  const {onError, views} = await draw('')
  // With no earlier text to fall back on, the component draws null and passes the reason to
  // `onError`.
  expect(views).toEqual([])
  expect(onError).toHaveBeenCalledWith('The service answers with 404')
})

test('a text on view stays when it can not be had anew on the next connection', async () => {
  const load = jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response('Bring the long lens'))
  const {onError, service} = await draw('')
  // Clearing the calls of the first load makes the later `toHaveBeenCalled` prove that a second
  // one was tried.
  load.mockClear().mockRejectedValue(new Error('No such address'))
  service.drop()
  await wait(5000)
  expect(load).toHaveBeenCalled()
  expect(screen.UNSAFE_getByType(WebView).props.source.html).toMatch('Bring the long lens')
  expect(onError).not.toHaveBeenCalled()
})
