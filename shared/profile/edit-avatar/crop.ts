import type {Zoom, ZoomReport} from '@/common-adapters/media/zoomable/zoom'
import type {AvatarCrop} from '@/constants/protocol/calls/profile'
import type {PickedItem} from '@/platform/types'

/** Unzoomed, the picture covers a square of this side. */
export const coverSize = ({height, width}: PickedItem, side: number) => {
  const ratio = height ? width / height : 1
  return {height: side * Math.max(1, 1 / ratio), width: side * Math.max(1, ratio)}
}

/** What shows in the square, in the picture's own pixels. */
export const cropOf = (
  image: PickedItem,
  {height, width, x, y}: ZoomReport,
  side: number
): AvatarCrop | undefined => {
  if (!width || !image.width) return undefined
  const across = image.width / width
  const down = image.height / height
  return {
    x0: Math.round(across * x),
    x1: Math.round(across * (x + side)),
    y0: Math.round(down * y),
    y1: Math.round(down * (y + side)),
  }
}

/** How to show that part again. */
export const zoomOf = (image: PickedItem, {x0, x1, y0, y1}: AvatarCrop, side: number): Zoom => {
  const pointsAPixel = side / (x1 - x0)
  return {
    scale: (image.width * pointsAPixel) / coverSize(image, side).width,
    x: ((image.width - x0 - x1) / 2) * pointsAPixel,
    y: ((image.height - y0 - y1) / 2) * pointsAPixel,
  }
}
