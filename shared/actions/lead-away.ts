import {showAlert} from '@/platform/alert'
import {giveUpTyped, holdsTyped} from '@/router-v2/navigation'
import type {ListenerResult} from '@/util/listener'

type Lead = ListenerResult | Promise<ListenerResult>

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
 * For whatever closes a dialog but its own buttons: asks first if something typed would be lost, and once for all that
 * comes meanwhile. Otherwise it leads at once, since a wait would upset the order of what comes from outside.
 */
export const leadAway = (lead: () => Lead): Lead => {
  if (!holdsTyped()) return lead()
  question ??= ask()
  return question.then(leaves => (leaves ? lead() : undefined))
}
