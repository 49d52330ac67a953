/*
 * Joins the wallet handlers and the team-building ones into one reducer over a single state. A
 * store reset restores the initial state but carries over the static configuration, if it was
 * loaded.
 */
import {makeState} from '@/constants/wallets/state'
import {joinUnique} from '@/util/join-unique'
import {makeReducer} from '@/util/make-reducer'
import {teamBuilderReducerCreator} from '../team-building'
import {accounts} from './accounts'
import {assets} from './assets'
import {forms} from './forms'
import type {WalletsHandlers} from './handlers'
import {payments} from './payments'

const initialState = makeState()

export default makeReducer(
  initialState,
  joinUnique<WalletsHandlers>(
    {
      'common:resetStore': (_draft, _action, {staticConfig}) => ({
        ...initialState,
        ...(staticConfig && {staticConfig}),
      }),
    },
    accounts,
    assets,
    forms,
    payments,
    teamBuilderReducerCreator('wallets')
  )
)
