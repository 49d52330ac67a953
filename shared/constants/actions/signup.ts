import type {RPCError} from '@/engine/errors'
import {action} from '@/util/action'

/** Begins a sign-up, perhaps with a name that the user has typed already. */
export const createRequestAutoInvite = action('signup:requestAutoInvite').withOptional<{username: string}>()
export const createRequestedAutoInvite = action('signup:requestedAutoInvite').with<{inviteCode: string}>()
/** With an error also when no code was to be had. */
export const createCheckedInviteCode = action('signup:checkedInviteCode').withOptional<{error: string}>()

export const createCheckUsername = action('signup:checkUsername').with<{username: string}>()
export const createCheckedUsername = action('signup:checkedUsername').with<{
  error?: string
  username: string
  usernameTaken?: string
}>()

/** The account is made as soon as the name has passed. */
export const createCheckDevicename = action('signup:checkDevicename').with<{devicename: string}>()
export const createCheckedDevicename = action('signup:checkedDevicename').with<{
  devicename: string
  error?: string
}>()
export const createSignedup = action('signup:signedup').withOptional<{error: RPCError}>()

export const createRestartSignup = action('signup:restartSignup')
export const createGoBackAndClearErrors = action('signup:goBackAndClearErrors')

export const createSetJustSignedUpEmail = action('signup:setJustSignedUpEmail').with<{email: string}>()
export const createClearJustSignedUpEmail = action('signup:clearJustSignedUpEmail')
