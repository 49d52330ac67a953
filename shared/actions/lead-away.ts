import {createClearModals} from '@/constants/actions/route-tree'
import {showAlert} from '@/platform/alert'
import {holdsTyped} from '@/router-v2/navigation'
import type {ListenerApi, ListenerResult} from '@/util/listener'

type Lead = ListenerResult | Promise<ListenerResult>

let question: Promise<boolean> | undefined

const ask = ({onEnd}: ListenerApi) =>
  new Promise<boolean>(resolve => {
    const stay = () => resolve(false)
    showAlert(
      'Leave this page?',
      'What you have typed here will be lost.',
      [
        {onPress: stay, text: 'Stay'},
        {onPress: () => resolve(true), style: 'destructive', text: 'Leave'},
      ],
      stay
    )
    onEnd(stay)
  }).finally(() => {
    question = undefined
  })

/**
 * For whatever closes a dialog but its own buttons: asks first if something typed would be lost, and once for all that
 * comes meanwhile. Otherwise it leads at once, since a wait would upset the order of what comes from outside.
 */
export const leadAway = (api: ListenerApi, lead: () => Lead): Lead => {
  if (!holdsTyped()) return lead()
  question ??= ask(api)
  return question.then(leaves => {
    if (!leaves) return undefined
    api.dispatch(createClearModals())
    return lead()
  })
}
