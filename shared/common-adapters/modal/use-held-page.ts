import {useEffect} from 'react'
import {holdPage} from '@/router-v2/navigation'

/** For a page that must not be left yet: links, notifications and shares wait until it may, or has gone. */
export const useHeldPage = (isHeld: boolean) => {
  useEffect(() => (isHeld ? holdPage() : undefined), [isHeld])
}
