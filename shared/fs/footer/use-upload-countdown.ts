import {useEffect, useState} from 'react'
import {useInterval} from '@/common-adapters'
import {formatDuration} from '@/util/format-duration'

interface Progress {
  /** 0 where there is none. */
  endEstimate: number
  files: number
  isOnline: boolean
  totalSyncingBytes: number
}

/** Shows from the start of an upload, and through a pause for as long as the service expects an end. */
export const useUploadCountdown = ({endEstimate, files, isOnline, totalSyncingBytes}: Progress) => {
  const isActive = isOnline && (files > 0 || totalSyncingBytes > 0)
  const [showing, setShowing] = useState(false)
  const shouldShow = isActive || (showing && endEstimate > 0)
  if (shouldShow !== showing) setShowing(shouldShow)
  const [now, setNow] = useState(0)
  useEffect(() => setNow(showing ? Date.now() : 0), [showing])
  useInterval(() => setNow(Date.now()), showing ? 1000 : undefined)
  return {showing, timeLeft: now && endEstimate > now ? formatDuration(endEstimate - now) : ''}
}
