import {useEffect, useEffectEvent} from 'react'
import {WebView} from 'react-native-webview'
import {globalStyles} from '@/styles'
import {useLoad} from '@/util/use-load'
import type {WebPageProps} from './types'

type Source = {html: string} | {uri: string}

const Page = ({
  autoPlay,
  isForeign,
  mayGoTo,
  onError,
  onLoadEnd,
  onLoadStart,
  onProgress,
  source,
}: WebPageProps & {source: Source}) => (
  <WebView
    allowsInlineMediaPlayback
    javaScriptEnabled={!isForeign}
    mediaPlaybackRequiresUserAction={!autoPlay}
    // By default other addresses are opened at once, whatever they start.
    originWhitelist={['*']}
    renderError={() => <></>}
    // A link that wants a window of its own would pass by `mayGoTo`.
    setSupportMultipleWindows={false}
    source={source}
    style={globalStyles.flexOne}
    onError={({nativeEvent}) => onError(nativeEvent.description)}
    onLoadEnd={onLoadEnd}
    onLoadProgress={({nativeEvent}) => onProgress(nativeEvent.progress)}
    onLoadStart={onLoadStart}
    onShouldStartLoadWithRequest={request => mayGoTo(request.url)}
  />
)

/** Where no scripts run, a page takes no styles from outside. So a text gets one of ours, as words alone. */
const toPage = (text: string, css: string) => `<!doctype html>
<meta name="viewport" content="width=device-width">
<style>pre {overflow-wrap: anywhere; white-space: pre-wrap} ${css}</style>
<pre>${text.replace(/[&<]/g, character => `&#${character.charCodeAt(0)};`)}</pre>`

const TextPage = ({css, ...props}: WebPageProps & {css: string}) => {
  const {data, error} = useLoad(async () => {
    // The phone would keep the text, also for whoever signs in next. It takes no heed of the option `cache`.
    const response = await fetch(props.url, {headers: {'Cache-Control': 'no-store'}})
    if (!response.ok) throw new Error(`The service answers with ${response.status}`)
    return response.text()
  }, props.url)
  const fail = useEffectEvent(props.onError)
  // A text on view stays, whatever becomes of the next try.
  const reason = data === undefined ? error?.message : undefined
  useEffect(() => {
    if (reason) fail(reason)
  }, [reason])
  return data === undefined ? null : <Page {...props} source={{html: toPage(data, css)}} />
}

export const WebPage = ({css, ...props}: WebPageProps) =>
  css === undefined ? <Page {...props} source={{uri: props.url}} /> : <TextPage {...props} css={css} />
