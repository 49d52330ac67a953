import {useSyncExternalStore} from 'react'
import {shownAlert, subscribeToAlerts} from '@/platform/open-alerts'
import {AlertDialog} from './alert-dialog'

/** It is there from the start, and so leaves the dialog unloaded until there is an alert. */
export const AlertHost = () => {
  const alert = useSyncExternalStore(subscribeToAlerts, shownAlert)
  return alert && <AlertDialog alert={alert} />
}
