/*
 * Saves a value by an action and then watches the store until the selector returns an equal one.
 * The action is carried out first, and a rejection there ends the save before any waiting. After
 * it the store has 5000 milliseconds to show the value, or the save is rejected.
 */
import equal from 'fast-deep-equal'
import {useStore} from 'react-redux'
import type {RootState} from '@/reducers'
import type {Action} from '@/util/action'
import {carryOut} from '@/util/carry-out'
import {useSelector} from '@/util/container'
import {useSetting} from '@/util/use-setting'

const patience = 5000

/** A setting that counts as saved only when the service has sent the new value back. */
export const useConfirmedSetting = <Value>(
  select: (state: RootState) => Value,
  save: (value: Value) => Action
) => {
  const store = useStore<RootState, Action>()
  const confirmation = (value: Value) =>
    new Promise<void>((resolve, reject) => {
      const look = () => {
        if (!equal(select(store.getState()), value)) return
        clearTimeout(timer)
        unsubscribe()
        resolve()
      }
      const unsubscribe = store.subscribe(look)
      const timer = setTimeout(() => {
        unsubscribe()
        reject(new Error('The change has not been confirmed.'))
      }, patience)
      // The value may have arrived while the action was being carried out, with no later store
      // change to wake the listener. This call stays last because look uses both unsubscribe and
      // timer.
      look()
    })
  return useSetting(useSelector(select, equal), async value => {
    await carryOut(store.dispatch, () => save(value))
    await confirmation(value)
  })
}
