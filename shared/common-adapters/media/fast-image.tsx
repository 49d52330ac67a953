import {Image, type ImageProps} from 'expo-image'
import {useState} from 'react'
import {type ImageSourcePropType, StyleSheet} from 'react-native'
import {sourceOf} from '@/platform/files'
import {LoadingStateView} from '../loading/loading-state-view'

interface Props extends Pick<ImageProps, 'onError' | 'onLoad' | 'onLoadEnd' | 'onLoadStart' | 'onProgress'> {
  resizeMode?: 'contain' | 'cover'
  /** Keeps the picture out of sight until it is there. */
  showLoadingStateUntilLoaded?: boolean
  /** An address or the path of a file, or several, of which the first counts. */
  source: ImageSourcePropType
  style?: ImageProps['style']
}

/** A picture from an address, kept on the phone once it has been loaded. */
export const FastImage = ({
  onLoadEnd,
  onLoadStart,
  onProgress,
  resizeMode,
  showLoadingStateUntilLoaded,
  source,
  style,
  ...events
}: Props) => {
  const [loading, setLoading] = useState(true)
  const [progress, setProgress] = useState(0)
  const first = Array.isArray(source) ? source[0] : source
  const uri = typeof first === 'object' ? first.uri : undefined
  if (!uri) return null
  return (
    <>
      <Image
        {...events}
        // From the disk alone it comes some frames late, each time that it is drawn.
        cachePolicy="memory-disk"
        contentFit={resizeMode}
        source={sourceOf(uri)}
        style={[style, showLoadingStateUntilLoaded && loading && styles.hidden]}
        onLoadEnd={() => {
          setLoading(false)
          onLoadEnd?.()
        }}
        onLoadStart={() => {
          setLoading(true)
          setProgress(0)
          onLoadStart?.()
        }}
        onProgress={event => {
          const loaded = event.loaded / event.total
          setProgress(Number.isFinite(loaded) ? loaded : 0)
          onProgress?.(event)
        }}
      />
      {showLoadingStateUntilLoaded && <LoadingStateView white loading={loading} progress={progress} />}
    </>
  )
}

const styles = StyleSheet.create({hidden: {opacity: 0, position: 'absolute'}})
