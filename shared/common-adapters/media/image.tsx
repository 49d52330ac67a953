import type {ImageProps, ImageSourcePropType, ImageStyle, StyleProp} from 'react-native'
import {sourceOf} from '@/platform/files'
import {NativeImage} from './native-image'

interface Props {
  onError?: () => void
  onLoad?: ImageProps['onLoad']
  src: string
  style?: StyleProp<ImageStyle>
}

/** A picture from an address or from a file of the phone, shown whole. */
export const Image = ({onError, onLoad, src, style}: Props) => (
  <NativeImage
    resizeMode="contain"
    source={{uri: sourceOf(src)}}
    style={style}
    onError={onError}
    onLoad={onLoad}
  />
)

interface RequireProps {
  src: ImageSourcePropType
  style?: StyleProp<ImageStyle>
}

/** A picture that comes with the app, or one in several sizes, shown whole. */
export const RequireImage = ({src, style}: RequireProps) => (
  <NativeImage resizeMode="contain" source={src} style={style} />
)
