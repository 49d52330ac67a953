import {showAlert} from '@/platform/alert'
import {giveUpTyped} from '@/router-v2/navigation'

let question: Promise<boolean> | undefined

const ask = () =>
  new Promise<boolean>(resolve => {
    showAlert('Leave this page?', 'What you have typed here will be lost.', [
      {onPress: () => resolve(false), text: 'Stay'},
      {onPress: () => resolve(true), style: 'destructive', text: 'Leave'},
    ])
  }).then(leaves => {
    question = undefined
    if (leaves) giveUpTyped()
    return leaves
  })

/**
 * Asks before something other than a dialog's own buttons closes it with what has been typed there, and once for all
 * that comes meanwhile. Ask only where `holdsTyped`: a wait for nothing would upset the order of what comes from
 * outside at once.
 */
export const mayLeave = () => {
  question ??= ask()
  return question
}
