import {maxAmpsLength} from '@/constants/chat'
import {clamp} from '@/util/clamp'

/** The microphone tells its level this often, in milliseconds. */
const interval = 100
const fewestBars = 20

/** From one second to half a minute the waveform grows, ever more slowly. */
const getNumBars = (duration: number) => {
  const share = clamp((duration - 1000) / 29_000, 0, 1)
  return Math.floor(fewestBars + (maxAmpsLength - fewestBars) * Math.sqrt(share))
}

/** Collects how loud a recording is, from 0 to 1. */
export class AmpTracker {
  readonly #amps: Array<number> = []

  addAmp(amp: number) {
    this.#amps.push(amp)
  }

  /** The bars of the waveform, each the mean of the time that it covers. */
  getBucketedAmps(duration: number) {
    if (duration <= 0) return []
    const bars = getNumBars(duration)
    const length = Math.ceil((this.#amps.length * interval * bars) / duration)
    return Array.from({length}, (_, bar) =>
      this.#mean((bar * duration) / bars, ((bar + 1) * duration) / bars)
    )
  }

  #mean(start: number, end: number) {
    const first = Math.floor(start / interval)
    let sum = 0
    let weight = 0
    for (const [offset, amp] of this.#amps.slice(first, Math.ceil(end / interval)).entries()) {
      const from = (first + offset) * interval
      const overlap = Math.min(end, from + interval) - Math.max(start, from)
      sum += amp * overlap
      weight += overlap
    }
    return weight > 0 ? sum / weight : 0
  }
}
