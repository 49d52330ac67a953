import {useEffect, useSyncExternalStore} from 'react'
import {closeAllAlerts, shownAlert, subscribeToAlerts} from '@/platform/open-alerts'
import {useSelector} from '@/util/container'
import {AlertDialog} from './alert-dialog'

/** It is there from the start, and so leaves the dialog unloaded until there is an alert. */
export const AlertHost = () => {
  const alert = useSyncExternalStore(subscribeToAlerts, shownAlert)
  // What one user is asked is none of the next one's business.
  const uid = useSelector(({config}) => config.uid)
  useEffect(() => (uid ? closeAllAlerts : undefined), [uid])
  return alert && <AlertDialog alert={alert} />
}
