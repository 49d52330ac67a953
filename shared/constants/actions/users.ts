import type {UserBlock, UserBlockChange, UserCard, UserReport} from '@/constants/protocol/calls/users'
import type {WotReactionType} from '@/constants/protocol/zarnith1'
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
export const createUpdateBio = action('users:updateBio').with<{userCard: UserCard; username: string}>()

export const createGetBlockState = action('users:getBlockState').with<{usernames: ReadonlyArray<string>}>()
export const createUpdateBlockState = action('users:updateBlockState').with<{
  blocks: ReadonlyArray<UserBlock>
}>()
export const createSetUserBlocks = action('users:setUserBlocks').with<{
  blocks: ReadonlyArray<UserBlockChange>
}>()
export const createReportUser = action('users:reportUser').with<UserReport>()

/** Answers somebody's vouch for the user. */
export const createWotReact = action('users:wotReact').with<{
  /** The review screen, which closes or shows the failure. */
  fromModal?: boolean
  reaction: WotReactionType
  sigID: string
  voucher: string
}>()
export const createSubmitRevokeVouch = action('users:submitRevokeVouch').with<{
  proofID: string
  voucheeName: string
}>()
