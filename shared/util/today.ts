import {startOfToday} from 'date-fns/startOfToday'
import {createContext} from 'react'

export const getToday = () => startOfToday().getTime()

/** When the day has begun. Whoever reads it is drawn anew with each. */
export const TodayContext = createContext<number | undefined>(undefined)
