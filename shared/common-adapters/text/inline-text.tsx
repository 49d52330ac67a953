import type {ComponentProps} from 'react'
import {NativeText} from './native-text'

/** A piece of a text that looks like the text around it, but for its own style. */
export const InlineText = ({allowFontScaling = false, ...props}: ComponentProps<typeof NativeText>) => (
  <NativeText {...props} allowFontScaling={allowFontScaling} />
)
