import {useEffect, useState} from 'react'
import {useSelector} from '@/util/container'
import {addTicker, removeTicker} from '@/util/ticker'

/** The milliseconds until the account can be reset, anew every second. */
export const useTimeLeft = () => {
  const endTime = useSelector(({autoreset}) => autoreset.endTime)
  const [now, setNow] = useState(Date.now)
  useEffect(() => {
    const id = addTicker(setNow)
    return () => void removeTicker(id)
  }, [])
  return endTime - now
}
