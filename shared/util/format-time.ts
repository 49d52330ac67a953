import {differenceInCalendarDays} from 'date-fns/differenceInCalendarDays'
import {format} from 'date-fns/format'
import {formatDistanceToNow} from 'date-fns/formatDistanceToNow'
import {isSameDay} from 'date-fns/isSameDay'
import {isSameYear} from 'date-fns/isSameYear'
import {startOfToday} from 'date-fns/startOfToday'
import {subDays} from 'date-fns/subDays'
import {subMonths} from 'date-fns/subMonths'
import {uses24HourClock} from '@/engine/native-module'
import {shortDistance} from './format-duration'

// All times are in milliseconds since the epoch, and every calendar is the phone's.

const clock = uses24HourClock ? 'HH:mm' : 'h:mm a'
const clockWithSeconds = uses24HourClock ? 'HH:mm:ss' : 'h:mm:ss a'

const inLastWeek = (time: number) => time > subDays(startOfToday(), 7).getTime()
const isThisYear = (time: number) => isSameYear(time, Date.now())
/** 0 for today, -1 for yesterday. */
const daysFromToday = (time: number) => differenceInCalendarDays(time, Date.now())

const chatDay = (time: number) => {
  const days = daysFromToday(time)
  if (days === 0) return ''
  if (days === -1) return " - 'Yesterday'"
  if (inLastWeek(time)) return ' - EEE'
  return time > subMonths(startOfToday(), 1).getTime() ? ' - d MMM' : ' - d MMM yy'
}

// A thread shows the same times over and over. What they read as changes at midnight.
const chatTimes = new Map<number, string>()
let chatTimesDay = Date.now()

/** Draw it with `lineClamp={1}`: a line may otherwise end after its hyphen, whatever blank follows. */
export const formatTimeForChat = (time: number) => {
  if (!isSameDay(chatTimesDay, Date.now())) {
    chatTimes.clear()
    chatTimesDay = Date.now()
  }
  const known = chatTimes.get(time)
  if (known !== undefined) return known
  const text = format(time, clock + chatDay(time)).replaceAll(' ', '\u00a0')
  chatTimes.set(time, text)
  return text
}

export const formatTimeForConversationList = (time: number) => {
  if (daysFromToday(time) === 0) return format(time, clock)
  if (inLastWeek(time)) return format(time, 'EEE')
  return format(time, isThisYear(time) ? 'MMM d' : 'd MMM yy')
}

const messageDay = (time: number) => {
  const days = daysFromToday(time)
  if (days === 0) return "'Today'"
  if (days === -1) return "'Yesterday'"
  if (inLastWeek(time)) return 'EEE'
  return isThisYear(time) ? 'MMM dd' : 'MMM dd yyyy'
}

export const formatTimeForMessages = (time: number) => format(time, `${messageDay(time)} ${clock}`)

const nearDays: {[days: number]: string | undefined} = {'-1': 'Yesterday', 0: 'Today', 1: 'Tomorrow'}

const fileDay = (time: number, lowercase: boolean) => {
  const days = daysFromToday(time)
  const near = nearDays[days]
  if (near) return `'${lowercase ? near.toLowerCase() : near}'`
  if (days < 0 && days > -7) return 'EEE'
  return isThisYear(time) ? 'EEE MMM d' : 'EEE MMM d yyyy'
}

/** Lowercase is for use within a sentence. */
export const formatTimeForFS = (time: number, lowercase: boolean) =>
  format(time, `${fileDay(time, lowercase)} 'at' p`)

export const formatTimeForPopup = (time: number) => format(time, `EEE MMM dd ${clockWithSeconds}`)
export const formatTimeForRevoked = (time: number) => format(time, 'EEE MMM dd')
export const formatTimeForAssertionPopup = (time: number) => format(time, 'EEE MMM d, yyyy')
export const formatTimeForDeviceTimeline = (time: number) => format(time, 'MMM d, yyyy')
export const formatTimeForTeamMember = (time: number) => format(time, 'MMM yyyy')

export const formatTimeForPeopleItem = (time: number) => {
  const distance = shortDistance(time, Date.now())
  return distance === '1s' ? 'now' : distance
}

/** As "3 days ago". */
export const formatTimeRelativeToNow = (time: number) => formatDistanceToNow(time, {addSuffix: true})
