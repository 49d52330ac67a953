/*
 * Sends the user's reaction to a vouch, or revokes a vouch, and brings the screens up to date. A
 * reaction from the modal reports its failure there, while the others let it pass to listenToWish,
 * which turns it into a failure the user is told of.
 */
import {createWotVouchSetError} from '@/constants/actions/profile'
import {createClearModals} from '@/constants/actions/route-tree'
import {createLoad} from '@/constants/actions/tracker'
import {revokeRevokeSigsRpcPromise, wotWotReactRpcPromise} from '@/constants/protocol/zarnith1'
import {generateGUIID} from '@/constants/tracker'
import {wotReactWaitingKey, wotRevokeWaitingKey} from '@/constants/users'
import {RPCError} from '@/engine/errors'
import logger from '@/engine/logger'
import {onPage} from '../on-page'
import {listenToWish} from '../wishes'

export const initVouches = () => {
  listenToWish('users:wotReact', async (_state, {payload: {fromModal, ...answer}}, api) => {
    const react = () => wotWotReactRpcPromise({...answer, allowEmptySigID: false}, wotReactWaitingKey)
    if (!fromModal) return react()
    try {
      await react()
      // The error of an earlier try is emptied before the modals close, so it doesn't greet the
      // next review.
      return [createWotVouchSetError({error: ''}), createClearModals()]
    } catch (error) {
      logger.warn('Error from wotReact:', error)
      // Only an RPCError with a description has words from the service to show; anything else gets
      // the general sentence below.
      const said = error instanceof RPCError && error.desc
      const show = createWotVouchSetError({error: said || 'There was an error reviewing the claim.'})
      return onPage(api, error, show)
    }
  })
  listenToWish('users:submitRevokeVouch', async (_state, {payload: {proofID, voucheeName}}) => {
    await revokeRevokeSigsRpcPromise({sigIDQueries: [proofID]}, wotRevokeWaitingKey)
    // The vouchee's profile is loaded anew, under a fresh guiID, so that it no longer rests on
    // what was known before the revocation.
    return createLoad({assertion: voucheeName, guiID: generateGUIID()})
  })
}
