import type {ComponentPropsWithRef} from 'react'
import {Image} from 'react-native'
import {fittingSource} from './fitting-source'

/** A picture that is there at once, without fading in. */
export const NativeImage = (props: ComponentPropsWithRef<typeof Image>) => (
  <Image {...props} fadeDuration={0} source={fittingSource(props.source)} />
)

NativeImage.getSize = Image.getSize
