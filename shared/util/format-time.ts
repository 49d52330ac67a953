import {differenceInCalendarDays} from 'date-fns/differenceInCalendarDays'
import {format} from 'date-fns/format'
import {formatDistanceToNow} from 'date-fns/formatDistanceToNow'
import {isSameYear} from 'date-fns/isSameYear'
import {startOfDay} from 'date-fns/startOfDay'
import {subDays} from 'date-fns/subDays'
import {subMonths} from 'date-fns/subMonths'
import {uses24HourClock} from '@/engine/native-module'
import {shortDistance} from './format-duration'

// All times are in milliseconds since the epoch, and every calendar is the phone's.

const clock = uses24HourClock ? 'HH:mm' : 'h:mm a'
const clockWithSeconds = uses24HourClock ? 'HH:mm:ss' : 'h:mm:ss a'

// What may be on view at midnight gives `use(TodayContext)` as today. That can be a minute late, so a message that looks
// like tomorrow's is today's.

const inLastWeek = (time: number, today: number) => time > subDays(startOfDay(today), 7).getTime()

const chatDay = (time: number, today: number) => {
  const days = differenceInCalendarDays(time, today)
  if (days >= 0) return ''
  if (days === -1) return " - 'Yesterday'"
  if (inLastWeek(time, today)) return ' - EEE'
  return time > subMonths(startOfDay(today), 1).getTime() ? ' - d MMM' : ' - d MMM yy'
}

// A thread shows the same times over and over. What they read as changes at midnight, and in another time zone.
const chatTimes = new Map<number, string>()
let chatTimesDay = 0

/** Draw it with `lineClamp={1}`: a line may otherwise end after its hyphen, whatever blank follows. */
export const formatTimeForChat = (time: number, today = Date.now()) => {
  const day = startOfDay(today).getTime()
  if (day !== chatTimesDay) {
    chatTimes.clear()
    chatTimesDay = day
  }
  const known = chatTimes.get(time)
  if (known !== undefined) return known
  const text = format(time, clock + chatDay(time, today)).replaceAll(' ', '\u00a0')
  chatTimes.set(time, text)
  return text
}

export const formatTimeForConversationList = (time: number, today = Date.now()) => {
  if (differenceInCalendarDays(time, today) >= 0) return format(time, clock)
  if (inLastWeek(time, today)) return format(time, 'EEE')
  return format(time, isSameYear(time, today) ? 'MMM d' : 'd MMM yy')
}

const messageDay = (time: number, today: number) => {
  const days = differenceInCalendarDays(time, today)
  if (days === 0) return "'Today'"
  if (days === -1) return "'Yesterday'"
  if (inLastWeek(time, today)) return 'EEE'
  return isSameYear(time, today) ? 'MMM dd' : 'MMM dd yyyy'
}

export const formatTimeForMessages = (time: number, today = Date.now()) =>
  format(time, `${messageDay(time, today)} ${clock}`)

const nearDays: {[days: number]: string | undefined} = {'-1': 'Yesterday', 0: 'Today', 1: 'Tomorrow'}

const fileDay = (time: number, lowercase: boolean, today: number) => {
  const days = differenceInCalendarDays(time, today)
  const near = nearDays[days]
  if (near) return `'${lowercase ? near.toLowerCase() : near}'`
  if (days < 0 && days > -7) return 'EEE'
  return isSameYear(time, today) ? 'EEE MMM d' : 'EEE MMM d yyyy'
}

/** Lowercase is for use within a sentence. */
export const formatTimeForFS = (time: number, lowercase: boolean, today = Date.now()) =>
  format(time, `${fileDay(time, lowercase, today)} 'at' p`)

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
