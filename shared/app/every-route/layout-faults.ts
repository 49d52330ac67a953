import type {ReactTestRendererNode} from 'react-test-renderer'
import {type Box, phone} from './layout'
import {measureText} from './text-size'

const readText = (node: ReactTestRendererNode): string =>
  typeof node === 'string' ? node : (node.children ?? []).map(readText).join('')

/** A point more or less is the rounding to the phone's pixels. */
const faultOf = ({height, left, parent, reach, shown: {props, type}, shown, top, width}: Box) => {
  if (props['role'] === 'button' && height > phone.height) return 'is higher than the screen'
  if (type === 'View') return undefined
  if (width < 1 || height < 1) return 'is invisible'
  if (type !== 'Text') return undefined
  if (measureText(shown, width + 1).height > height + 1) return 'is cut off'
  if (width < 90 && measureText(shown).width > 1.5 * width) return 'is squeezed'
  if (parent && width > parent.width + 1) return 'is wider than its box'
  const isWithin = left > -1 && top > -1 && left + width < reach.width + 1 && top + height < reach.height + 1
  return isWithin ? undefined : 'leaves the screen'
}

/** What nobody could read or use on a phone. */
export const findLayoutFaults = (boxes: ReadonlyArray<Box>) =>
  boxes.flatMap(box => {
    const {props, type} = box.shown
    const text = readText(box.shown)
    const fault = (text.trim() || type !== 'Text') && faultOf(box)
    return fault ? `"${text || props['aria-label'] || type}" ${fault}.` : []
  })
