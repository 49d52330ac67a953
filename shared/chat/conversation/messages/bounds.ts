import {clampImageSize} from '@/constants/chat'
import {dimensionWidth} from '@/styles'

// The most room that a picture takes in a thread.
export const maxWidth = Math.min(320, dimensionWidth - 60)
const maxHeight = 320

/** `allowance` is what a frame around the picture takes of the width. */
export const fitInThread = (width: number, height: number, allowance = 0) =>
  clampImageSize(width, height, maxWidth - allowance, maxHeight)
