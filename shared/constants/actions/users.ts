import {action} from '@/util/action'

export const createUpdateFullnames = action('users:updateFullnames').with<{
  usernameToFullname: Readonly<Record<string, string>>
}>()
/** Whose identity proofs don't hold any more, and whose do again. */
export const createUpdateBrokenState = action('users:updateBrokenState').with<{
  newlyBroken: ReadonlyArray<string>
  newlyFixed: ReadonlyArray<string>
}>()
/** Loads what the user says of themselves, unless it is there. */
export const createGetBio = action('users:getBio').with<{username: string}>()
