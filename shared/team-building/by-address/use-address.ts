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
  const results = useSelector(state => state[namespace].teamBuilding.searchResults.get(text)?.get(service))
  const user = isValid && !isSearching ? results?.[0] : undefined
  const kind = service === 'phone' ? 'phone number' : 'email address'
  const error = isValid
    ? results?.length === 0 && !isSearching && `Nobody was found for this ${kind}.`
    : isFinishing && `This ${kind} is not complete.`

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
    error,
    finish,
    isSearching,
    user,
  }
}

export type Address = ReturnType<typeof useAddress>
