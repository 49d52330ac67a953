import {formatDistanceStrict} from 'date-fns/formatDistanceStrict'
import {day, hour, minute, second} from './time-units'

// All durations are in milliseconds.

const abbreviations: {[unit: string]: string | undefined} = {
  xDays: 'd',
  xHours: 'h',
  xMinutes: 'm',
  xMonths: 'mo',
  xSeconds: 's',
  xYears: 'y',
}
const abbreviated = {
  formatDistance: (unit: string, count: number) => `${count}${abbreviations[unit]}`,
}

/** The distance between two times in one unit, as "3h". */
export const shortDistance = (from: number, to: number) =>
  formatDistanceStrict(from, to, {locale: abbreviated})

/** The distance between two times in one unit, as "3 hours". */
export const formatDurationLong = (start: number, end: number) => formatDistanceStrict(start, end)

/** Rounded to one unit, as "2m". */
export const formatDurationShort = (duration: number) => {
  if (duration < 0) return '0s'
  if (duration > day) return `${Math.round(duration / day)}d`
  if (duration > hour) return `${Math.round(duration / hour)}h`
  if (duration > minute) return `${Math.round(duration / minute)}m`
  return `${Math.floor(duration / second)}s`
}

const units = (duration: number) => ({
  days: Math.floor(duration / day),
  hours: Math.floor((duration % day) / hour),
  minutes: Math.floor((duration % hour) / minute),
  seconds: Math.floor((duration % minute) / second),
})

/** As "1d 2h 3m 4s". */
export const msToDHMS = (duration: number) => {
  const {days, hours, minutes, seconds} = units(Math.max(duration, 0))
  return `${days}d ${hours}h ${minutes}m ${seconds}s`
}

/** The whole hours, or else minutes, or else seconds. Empty when there is nothing left. */
export const formatDuration = (duration = 0) => {
  if (duration <= 0) return ''
  if (duration >= hour) return `${Math.floor(duration / hour)} hr`
  if (duration >= minute) return `${Math.floor(duration / minute)} min`
  return `${Math.floor(duration / second)} s`
}

export const formatDurationFromNowTo = (time = 0) => (time ? formatDuration(time - Date.now()) : '')

/** As "01:05". */
export const formatAudioRecordDuration = (duration: number) => {
  const {minutes, seconds} = units(duration)
  return [minutes, seconds].map(count => String(count).padStart(2, '0')).join(':')
}

export const formatDurationForAutoreset = (duration = 0) => {
  if (!duration) return ''
  if (duration < 0) return 'no time'
  return formatDistanceStrict(0, duration - 1, {roundingMethod: 'ceil'})
}

export const formatDurationForLocation = (duration = 0) => (duration ? shortDistance(0, duration) : '')
