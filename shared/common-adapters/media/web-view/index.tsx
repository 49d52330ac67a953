import {useFocusEffect} from '@react-navigation/native'
import {type ReactNode, useCallback, useRef, useState} from 'react'
import type {StyleProp, ViewStyle} from 'react-native'
import Animated, {useAnimatedStyle, withSpring} from 'react-native-reanimated'
import {WebPage} from '@/platform/web-page'
import {globalStyles} from '@/styles'
import openURL from '@/util/open-url'
import {Box} from '../../layout/box'
import {LoadingStateView} from '../../loading/loading-state-view'
import {decide} from './pinned-page'

interface WebViewProps {
  /** Videos and sounds in the page start without a tap. */
  autoPlay?: boolean
  /** For a text: how it looks. */
  css?: string
  onError?: (description: string) => void
  /** For somebody else's file. It stays on its one page: links open outside the app. */
  pinnedURLMode?: boolean
  /** In place of the usual view of something that loads. */
  renderLoading?: () => ReactNode
  style?: StyleProp<ViewStyle>
  url: string
}

/** Shows a web page, anew each time its screen comes back. */
export const WebView = ({
  autoPlay = false,
  css,
  onError,
  pinnedURLMode = false,
  renderLoading,
  style,
  url,
}: WebViewProps) => {
  const [isLoading, setIsLoading] = useState(true)
  const [progress, setProgress] = useState(0)
  const visit = useVisit()
  const shown = useAnimatedStyle(() => ({opacity: withSpring(isLoading ? 0 : 1)}))

  const mayGoTo = (wish: string) => {
    const decision = decide(wish, {isLoading, isPinned: pinnedURLMode, url})
    if (decision === 'open') openURL(wish)
    return decision === 'load'
  }
  return (
    <Box style={[globalStyles.flexOne, style]}>
      <Animated.View style={[globalStyles.flexOne, shown]}>
        <WebPage
          key={visit}
          autoPlay={autoPlay}
          css={css}
          isForeign={pinnedURLMode}
          mayGoTo={mayGoTo}
          url={url}
          onError={description => onError?.(description)}
          onLoadEnd={() => setIsLoading(false)}
          onLoadStart={() => setIsLoading(true)}
          onProgress={setProgress}
        />
      </Animated.View>
      {isLoading && (renderLoading ? renderLoading() : <LoadingStateView loading progress={progress} />)}
    </Box>
  )
}

/** Counts how often somebody has come back to the screen. */
const useVisit = () => {
  const [visit, setVisit] = useState(0)
  const hasLeft = useRef(false)
  useFocusEffect(
    useCallback(() => {
      if (hasLeft.current) setVisit(last => last + 1)
      return () => {
        hasLeft.current = true
      }
    }, [])
  )
  return visit
}
