import {WebView} from 'react-native-webview'
import {globalStyles} from '@/styles'
import type {WebPageProps} from './types'

/** Run after the page has loaded. */
const addStyle = (css: string) => `
  const style = document.createElement('style')
  style.textContent = ${JSON.stringify(css)}
  document.documentElement.append(style)
  true`

export const WebPage = ({
  autoPlay,
  css,
  mayGoTo,
  onError,
  onLoadEnd,
  onLoadStart,
  onProgress,
  url,
}: WebPageProps) => (
  <WebView
    allowsInlineMediaPlayback
    injectedJavaScript={css && addStyle(css)}
    mediaPlaybackRequiresUserAction={!autoPlay}
    // By default other addresses are opened at once, whatever they start.
    originWhitelist={['*']}
    renderError={() => <></>}
    source={{uri: url}}
    style={globalStyles.flexOne}
    onError={({nativeEvent}) => onError(nativeEvent.description)}
    onLoadEnd={onLoadEnd}
    onLoadProgress={({nativeEvent}) => onProgress(nativeEvent.progress)}
    onLoadStart={onLoadStart}
    onShouldStartLoadWithRequest={request => mayGoTo(request.url)}
  />
)
