import type {ComponentPropsWithRef} from 'react'
import {Image} from 'react-native'
import createElement from 'react-native-web/dist/exports/createElement'
import StyleSheet from 'react-native-web/dist/exports/StyleSheet'
import {fittingSource} from './fitting-source.web'

/**
 * One element, where the kit takes four and draws them three times until the picture is there: a list of faces
 * scrolls twice as fast for it. Only the kit's tells when a picture is loaded.
 */
export const NativeImage = ({
  resizeMode = 'cover',
  source,
  style,
  ...props
}: ComponentPropsWithRef<typeof Image>) => {
  const fitting = fittingSource(source)
  if (props.onLoad || props.onError || typeof fitting !== 'object' || Array.isArray(fitting))
    return <Image {...props} resizeMode={resizeMode} source={fitting} style={style} />
  const {height, uri, width} = fitting
  return createElement('div', {
    ...props,
    role: props['aria-label'] && 'img',
    style: [
      styles.picture,
      styles[resizeMode],
      width && {height, width},
      uri && {backgroundImage: `url(${JSON.stringify(uri)})`},
      style,
    ],
  })
}

NativeImage.getSize = Image.getSize

const styles = StyleSheet.create({
  center: {backgroundSize: 'auto'},
  contain: {backgroundSize: 'contain'},
  cover: {backgroundSize: 'cover'},
  none: {backgroundPosition: '0', backgroundSize: 'auto'},
  picture: {backgroundPosition: 'center', backgroundRepeat: 'no-repeat', flexShrink: 0},
  repeat: {backgroundPosition: '0', backgroundRepeat: 'repeat', backgroundSize: 'auto'},
  stretch: {backgroundSize: '100% 100%'},
})
