import {combineReducers, configureStore, Tuple} from '@reduxjs/toolkit'
import {type RootState, reducers} from '@/reducers'

type Changes = {[Slice in 'chat2' | 'config' | 'teams' | 'users']?: Partial<RootState[Slice]>}

const initial: RootState = combineReducers(reducers)(undefined, {payload: undefined, type: ''})

/** The state of a fresh start with some fields changed. */
export const stateWith = ({chat2, config, teams, users}: Changes = {}): RootState => ({
  ...initial,
  chat2: {...initial.chat2, ...chat2},
  config: {...initial.config, deviceName: 'phone', username: 'alice', ...config},
  teams: {...initial.teams, ...teams},
  users: {...initial.users, ...users},
})

/** A store that stays in this state, and only notes what is dispatched. */
export const storeOf = (state: RootState) => ({
  ...configureStore({middleware: () => new Tuple(), reducer: () => state}),
  dispatch: jest.fn(),
})
