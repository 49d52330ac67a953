import {createOnNavChanged} from '@/constants/actions/route-tree'
import type {PhoneTab} from '@/constants/tabs'
import {getRootState, getTab, type NavState} from './navigation'

let reported: NavState | undefined
let lastTab: PhoneTab | undefined

/** The tab on view, or the last one that was. */
export const getLastTab = () => lastTab

/** What to tell everybody about the navigation, if it has changed since the last time. */
export const takeNavChange = () => {
  const prev = reported
  const next = getRootState()
  reported = next
  lastTab = getTab(next) ?? lastTab
  return next && next !== prev && createOnNavChanged({next, prev})
}
