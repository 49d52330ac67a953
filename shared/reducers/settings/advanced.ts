/*
 * Stores settings loaded or toggled elsewhere, each in its own field. Feedback has a small cycle
 * of its own: sending clears the old error, and feedbackSent stores the outcome, undefined when
 * there was no error.
 */
import type {SettingsState} from '@/constants/settings/state'
import type {Handlers} from '@/util/make-reducer'

export const advanced: Handlers<SettingsState> = {
  'settings:certificatePinningToggled': (draft, {payload}) => {
    draft.didToggleCertificatePinning = payload.toggled
  },
  'settings:feedbackSent': ({feedback}, {payload}) => {
    feedback.error = payload.error
  },
  'settings:loadedLockdownMode': (draft, {payload}) => {
    draft.lockdownModeEnabled = payload.status
  },
  'settings:loadedProxyData': (draft, {payload}) => {
    draft.proxyData = payload.proxyData
  },
  'settings:sendFeedback': ({feedback}) => {
    feedback.error = undefined
  },
}
