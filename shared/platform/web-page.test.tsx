import {act, screen} from '@testing-library/react-native'
import {WebView} from 'react-native-webview'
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
  await renderInClient(<WebPage isForeign autoPlay={false} css={css} url={url} {...rest} />)
  await act(async () => {})
  return {onError, views: screen.UNSAFE_queryAllByType(WebView).map(({props}) => props)}
}

test("no script of somebody else's file runs, and a text is nothing but words", async () => {
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response('1 < 2 &amp; <script>steal()</script>'))
  const {views} = await draw('pre {color: red}')
  expect(views).toMatchObject([
    {
      javaScriptEnabled: false,
      source: {
        html: expect.stringContaining('<pre>1 &#60; 2 &#38;amp; &#60;script>steal()&#60;/script></pre>'),
      },
    },
  ])
  expect((await draw()).views).toMatchObject([{javaScriptEnabled: false, setSupportMultipleWindows: false}])
})

test('a text that is not to be had says so', async () => {
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response('', {status: 404}))
  const {onError, views} = await draw('')
  expect(views).toEqual([])
  expect(onError).toHaveBeenCalledWith('The service answers with 404')
})
