import {showAlert} from '@/platform/alert'
import {giveUpTyped} from '@/router-v2/navigation'

/**
 * Asks before something other than a dialog's own buttons closes it with what has been typed there. Ask only
 * where `holdsTyped`: a wait for nothing would upset the order of what comes from outside at once.
 */
export const mayLeave = () =>
  new Promise<boolean>(resolve => {
    const leave = () => {
      giveUpTyped()
      resolve(true)
    }
    showAlert('Leave this page?', 'What you have typed here will be lost.', [
      {onPress: () => resolve(false), text: 'Stay'},
      {onPress: leave, style: 'destructive', text: 'Leave'},
    ])
  })
