import {type ImageSourcePropType, PixelRatio} from 'react-native'

/** Of several sizes of a picture, the smallest first, takes the one that suits the screen. */
export const fittingSource = (source?: ImageSourcePropType) => {
  if (!Array.isArray(source)) return source
  const width = (source[0]?.width ?? 0) * PixelRatio.get()
  const fitting = source.find(candidate => (candidate.width ?? 0) >= width) ?? source.at(-1)
  return {uri: fitting?.uri}
}
