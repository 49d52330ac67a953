import {format} from 'date-fns/format'
import type {Message} from '@/constants/chat'

/** Messages that follow each other within a calendar month. */
export const formMonths = (all: ReadonlyArray<Message>) => {
  const months: Array<{messages: Array<Message>; title: string}> = []
  for (const message of all) {
    const title = format(message.timestamp, 'MMMM yyyy')
    const month = months.at(-1)
    if (month?.title === title) month.messages.push(message)
    else months.push({messages: [message], title})
  }
  return months
}
