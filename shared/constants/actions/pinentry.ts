/*
 * Declares the creators that open a password prompt, bring back its answer or a cancel, and close
 * it.
 */
import type {PinentryState} from '@/constants/pinentry'
import {action} from '@/util/action'

export const createNewPinentry = action('pinentry:newPinentry').with<PinentryState>()
export const createOnSubmit = action('pinentry:onSubmit').with<{password: string}>()
export const createOnCancel = action('pinentry:onCancel')
export const createClose = action('pinentry:close')
