/*
 * Builds the named vector animations from the shapes and layers of the lottie helpers. Small
 * functions take a colour and return a whole animation, and the table calls them once for each
 * name while the module loads. The table must therefore stay below every constant that those
 * functions read.
 */
import {colors} from '@/styles'
import {animation, ellipse, fill, layer, line, rectangle, stroke, trim} from './lottie'

/**
 * 0 and 360 degrees look the same, so the loop closes without a jump. `as const` keeps the
 * keyframes as pairs; plain arrays of numbers wouldn't fit the motion type.
 */
const turning = (frames: number) => ({
  rotation: [
    [0, 0],
    [frames, 360],
  ] as const,
})

/**
 * An arc of 30% of the circle, or 108 degrees, turns over a faint full ring. 54 frames at 60 a
 * second make a turn of 0.9 seconds.
 */
const spinner = (colour: string) =>
  animation(
    54,
    layer([ellipse(46), trim(0, 30), stroke(colour, 6)], turning(54)),
    layer([ellipse(46), stroke(colour, 6, 25)])
  )

const typing = (colour: string) => {
  // A dot rises by 12 and falls back within 28 frames. The last one starts at 16 and lands at 44,
  // so all three rest for 22 frames before the loop begins again.
  const dot = (x: number, start: number) =>
    layer([ellipse(13, x), fill(colour)], {
      position: [
        [start, [0, 0]],
        [start + 14, [0, -12]],
        [start + 28, [0, 0]],
      ],
    })
  return animation(66, dot(-21, 0), dot(0, 8), dot(21, 16))
}

/**
 * Without an opacity the default of `stroke` applies, which is 100.
 */
const ring = (colour: string, opacity?: number) => layer([ellipse(52), stroke(colour, 5, opacity)])

/** A ring that goes round a sign, slowly for long work. */
const working = (colour: string, frames: number, ...sign: ReadonlyArray<object>) =>
  animation(
    frames,
    ...sign,
    layer([ellipse(52), trim(0, 35), stroke(colour, 5)], turning(frames)),
    ring(colour, 30)
  )

const encrypting = (colour: string) =>
  working(
    colour,
    90,
    layer([rectangle(22, 16, 3, 5), fill(colour)]),
    layer([line([-6, -2], [-6, -9], [6, -9], [6, -2]), stroke(colour, 4)])
  )

/**
 * Both layers share `bobbing`, so the head and the shaft of the arrow move as one.
 */
const sending = (colour: string) =>
  working(
    colour,
    60,
    layer([line([-9, -1], [0, -10], [9, -1]), stroke(colour, 5)], bobbing),
    layer([line([0, -9], [0, 11]), stroke(colour, 5)], bobbing)
  )

/**
 * Ends where it begins, and at frame 60, the length of `sending`; a different length there would
 * make the arrow jump at each loop.
 */
const bobbing = {
  position: [
    [0, [0, 2]],
    [30, [0, -2]],
    [60, [0, 2]],
  ] as const,
}

/**
 * The tick is drawn within the first 14 frames, half of it by frame 7, and then stands until the
 * loop starts over at 60.
 */
const sent = (colour: string) =>
  animation(
    60,
    layer([
      line([-11, 1], [-3, 9], [12, -7]),
      trim(0, [
        [0, 0],
        [14, 100],
      ]),
      stroke(colour, 5),
    ]),
    ring(colour)
  )

/**
 * Only the ring fades, to 45% and back; the sign inside stays fully visible.
 */
const failed = (colour: string) =>
  animation(
    80,
    layer([line([0, -13], [0, 3]), stroke(colour, 6)]),
    layer([ellipse(7, 0, 13), fill(colour)]),
    layer([ellipse(52), stroke(colour, 5)], {
      opacity: [
        [0, 100],
        [40, 45],
        [80, 100],
      ],
    })
  )

/** Vector animations by name. */
export const animations = {
  darkMessageStatusEncrypting: encrypting(colors.blueLight),
  darkMessageStatusEncryptingExploding: encrypting(colors.yellowDark),
  darkMessageStatusError: failed(colors.red),
  darkMessageStatusSending: sending(colors.blueLight),
  darkMessageStatusSendingExploding: sending(colors.yellowDark),
  darkMessageStatusSent: sent(colors.green),
  messageStatusEncrypting: encrypting(colors.blueDark),
  messageStatusEncryptingExploding: encrypting(colors.orange),
  messageStatusError: failed(colors.redDark),
  messageStatusSending: sending(colors.blueDark),
  messageStatusSendingExploding: sending(colors.orange),
  messageStatusSent: sent(colors.greenDark),
  spinner: spinner(colors.blue),
  spinnerWhite: spinner(colors.white),
  typing: typing(colors.greyDarker),
}

/**
 * Follows the table's keys, so a new entry there is a valid name at once.
 */
export type AnimationType = keyof typeof animations
