import equal from 'fast-deep-equal/es6'
import {useStore} from 'react-redux'
import type {RootState} from '@/reducers'
import type {Action} from './action'
import {carryOut, type Wish} from './carry-out'
import {useSelector} from './container'
import {storeComesTo} from './store-comes-to'
import {useSetting} from './use-setting'

/** A setting that counts as saved only when the service has sent the new value back. */
export const useConfirmedSetting = <Value>(
  select: (state: RootState) => Value,
  save: (value: Value) => Wish
) => {
  const store = useStore<RootState, Action>()
  return useSetting(useSelector(select, equal), async value => {
    await carryOut(store.dispatch, () => save(value))
    await storeComesTo(store, state => equal(select(state), value), 'The change has not been confirmed.')
  })
}
