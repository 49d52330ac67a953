import {useCallback, useEffect, useRef, useState} from 'react'
import {convertToError} from '@/engine/errors'
import {useEvent} from './hooks'
import {useOnReconnect} from './use-in-view'

interface Load<Data> {
  data?: Data
  error?: Error
  key: string | number
  loading: boolean
}

/**
 * What one screen loads for itself: at first, whenever `key` changes, with each new connection, and at `reload`; with
 * `onlyOnRequest` at `reload` alone. Only the newest answer counts. `data` outlasts a reload, even a failed one, but
 * not its key.
 *
 *     const {data, error, loading, reload} = useLoad(() => getRetention({teamID}), teamID)
 */
export const useLoad = <Data>(
  load: () => Promise<Data>,
  key: string | number = '',
  {onlyOnRequest = false} = {}
) => {
  const loadLatest = useEvent(load)
  const newest = useRef(0)
  const [state, setState] = useState<Load<Data>>()

  const reload = useCallback(async () => {
    const number = ++newest.current
    setState(last => ({data: last?.key === key ? last.data : undefined, key, loading: true}))
    const outcome = await loadLatest().then(
      data => ({data}),
      (problem: unknown) => ({error: convertToError(problem)})
    )
    if (number === newest.current) setState(last => ({...last, ...outcome, key, loading: false}))
  }, [key, loadLatest])
  useEffect(() => {
    if (!onlyOnRequest) reload()
  }, [onlyOnRequest, reload])
  useOnReconnect(() => {
    if (!onlyOnRequest) reload()
  })

  const {data, error, loading}: Load<Data> = state?.key === key ? state : {key, loading: !onlyOnRequest}
  return {data, error, loading, reload}
}
