import {useEffect, useState} from 'react'
import {
  type ServiceId,
  searchWaitingKey,
  type TeamBuildingNamespace,
  type TeamBuildingUser,
} from '@/constants/team-building'
import {useAnyWaiting, useEvent, useSelector} from '@/util/container'
import type {Search} from '../use-search'

interface Options {
  namespace: TeamBuildingNamespace
  /** Ends the search, also with whom the field names without having been picked. */
  onFinish: (user?: TeamBuildingUser) => void
  search: Search
  service: ServiceId
}

const nothing = {isFinishing: false, isValid: false, text: ''}

/** The address or number that is being typed, and whom it would pick. */
export const useAddress = ({namespace, onFinish, search, service}: Options) => {
  const [typed, setTyped] = useState(nothing)
  const {isFinishing, isValid, text} = typed
  const isSearching = useAnyWaiting(searchWaitingKey)
  const found = useSelector(state => state[namespace].teamBuilding.searchResults.get(text)?.get(service)?.[0])
  const user = isValid && !isSearching ? found : undefined

  const finish = useEvent(() => {
    if (!text || user) return onFinish(user)
    setTyped({...typed, isFinishing: true})
    // The last search may have failed.
    if (isValid && !isSearching) search(text, service)
  })
  useEffect(() => {
    if (isFinishing && user) finish()
  }, [finish, isFinishing, user])

  return {
    change: (next: string, isNextValid: boolean) => {
      setTyped({isFinishing: false, isValid: isNextValid, text: next})
      if (isNextValid) search(next, service)
    },
    clear: () => setTyped(nothing),
    error:
      isFinishing && !isValid
        ? new Error(`This ${service === 'phone' ? 'phone number' : 'email address'} is not complete.`)
        : undefined,
    finish,
    isSearching,
    user,
  }
}

export type Address = ReturnType<typeof useAddress>
