import {useSelector} from '@/util/container'

/** An account that has been used on this phone is signed in without a further question, so it can't be called back. */
export const useIsKnownHere = (username: string) =>
  useSelector(({config}) =>
    config.configuredAccounts.some(known => known.username === username.toLowerCase())
  )
