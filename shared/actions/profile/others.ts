import {createFinishBlockUser, createWotVouchSetError} from '@/constants/actions/profile'
import {createClearModals} from '@/constants/actions/route-tree'
import {createUpdateResult} from '@/constants/actions/tracker'
import {blockUserWaitingKey, wotAuthorWaitingKey} from '@/constants/profile'
import {
  userBlockUserRpcPromise,
  userUnblockUserRpcPromise,
  wotWotVouchRpcPromise,
} from '@/constants/protocol/zarnith1'
import type {TrackerDetails} from '@/constants/tracker'
import {toRPCError} from '@/engine/errors'
import logger from '@/engine/logger'
import {listenAction} from '@/util/listener'
import {onPage} from '../on-page'
import {reloadProfile} from './reload'

/** Nobody is vouched for whose identity is in doubt. */
const whyNotToVouch = (details?: TrackerDetails) => {
  if (!details) return 'Missing user details.'
  if (details.state !== 'valid') return `User is not in a valid state. (${details.state})`
  return details.resetBrokeTrack ? 'User has reset their account since following.' : ''
}

/** What the user does about other people. */
export const initOthers = () => {
  listenAction('profile:wotVouch', async ({tracker2}, {payload}, api) => {
    const {guiID, otherText, proofs, statement, username, verificationType} = payload
    const refusal = whyNotToVouch(tracker2.usernameToDetails.get(username))
    if (refusal) return createWotVouchSetError({error: refusal})
    const confidence = {other: otherText, proofs, usernameVerifiedVia: verificationType}
    try {
      await wotWotVouchRpcPromise({confidence, guiID, username, vouchText: statement}, wotAuthorWaitingKey)
      return createClearModals()
    } catch (error) {
      logger.warn('Error from wotVouch:', error)
      const text = toRPCError(error).desc || 'There was an error submitting the claim.'
      return onPage(api, error, createWotVouchSetError({error: text}))
    }
  })

  listenAction('profile:submitBlockUser', async (_state, {payload: {username}}, api) => {
    try {
      await userBlockUserRpcPromise({username}, blockUserWaitingKey)
      return [createFinishBlockUser({}), reloadProfile(username)]
    } catch (error) {
      logger.warn('Error blocking a user:', error)
      const text = toRPCError(error).desc || `There was an error blocking ${username}.`
      return onPage(api, error, createFinishBlockUser({error: text}))
    }
  })
  listenAction('profile:submitUnblockUser', async (_state, {payload: {guiID, username}}) => {
    try {
      await userUnblockUserRpcPromise({username}, blockUserWaitingKey)
      return reloadProfile(username)
    } catch (error) {
      logger.warn('Error unblocking a user:', error)
      const reason = `Failed to unblock ${username}: ${toRPCError(error).desc}`
      return createUpdateResult({guiID, reason, result: 'error'})
    }
  })
}
