import type {ComponentProps} from 'react'
import {useOutOfView} from '@/util/use-out-of-view'
import {FloatingBox} from './floating-box'
import {ModalLayer} from './modal-layer'

interface FloatingLayerProps extends ComponentProps<typeof ModalLayer> {
  hideKeyboard?: boolean
}

/** Covers the window for the screen that opened it. `onBack` says that it is to close, and its owner closes it. */
export const FloatingLayer = ({hideKeyboard, ...layer}: FloatingLayerProps) => {
  // What a link or a notification opens would lie below it.
  useOutOfView(() => layer.onBack?.())
  return (
    <FloatingBox hideKeyboard={hideKeyboard}>
      <ModalLayer {...layer} />
    </FloatingBox>
  )
}
