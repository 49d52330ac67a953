/*
 * Ties the React hooks to this app's store: dispatch takes an Action, selectors read RootState,
 * and the waiting hooks look up any number of keys through a selector.
 */
import type {Dispatch} from '@reduxjs/toolkit'
import * as Redux from 'react-redux'
import {anyErrors, anyWaiting} from '@/constants/waiting'
import type {RootState} from '@/reducers'
import type {Action} from './action'

export * from './hooks'

export const useDispatch = Redux.useDispatch.withTypes<Dispatch<Action>>()
export const useSelector = Redux.useSelector.withTypes<RootState>()

export const useAnyWaiting = (...keys: ReadonlyArray<string>) =>
  useSelector(state => anyWaiting(state, ...keys))
export const useAnyErrors = (...keys: ReadonlyArray<string>) => useSelector(state => anyErrors(state, keys))
