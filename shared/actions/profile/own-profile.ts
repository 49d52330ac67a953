import {createLoad} from '@/constants/actions/tracker'
import {uploadAvatarWaitingKey, waitingKey} from '@/constants/profile'
import {
  apiserverPostRpcPromise,
  proveCheckProofRpcPromise,
  revokeRevokeKeyRpcPromise,
  revokeRevokeSigsRpcPromise,
  userProfileEditRpcPromise,
  userUploadUserAvatarRpcPromise,
} from '@/constants/protocol/zarnith1'
import {generateGUIID, getDetails, waitingKey as trackerWaitingKey} from '@/constants/tracker'
import {convertToError} from '@/engine/errors'
import {carryOut} from '@/util/carry-out'
import {despiteCut} from '@/util/despite-cut'
import {listenAction} from '@/util/listener'
import {orGlobalError} from '../or-global-error'
import {reloadProfile} from './reload'

export const initOwnProfile = () => {
  listenAction('profile:editProfile', async ({config}, {payload: {bio, fullname, location}}) => {
    const edit = {bio, fullName: fullname, location}
    await userProfileEditRpcPromise(edit, trackerWaitingKey)
    return reloadProfile(config.username)
  })
  listenAction('profile:uploadAvatar', async (_state, {payload}) => {
    await userUploadUserAvatarRpcPromise(payload, uploadAvatarWaitingKey)
  })

  listenAction('profile:submitRevokeProof', async ({config}, {payload: {kid, proofId}}, api) => {
    const isGone = async () => {
      const load = {assertion: config.username, guiID: generateGUIID(), ignoreCache: true, inTracker: false}
      await carryOut(api.dispatch, () => createLoad(load))
      const {assertions, state} = getDetails(api.getState(), config.username)
      const isLeft = [...(assertions?.values() ?? [])].some(proof =>
        kid ? proof.kid === kid : proof.sigID === proofId
      )
      return state !== 'error' && !isLeft
    }
    const revocation = kid
      ? revokeRevokeKeyRpcPromise({keyID: kid}, waitingKey)
      : revokeRevokeSigsRpcPromise({sigIDQueries: [proofId]}, waitingKey)
    try {
      await revocation.catch(despiteCut(isGone))
    } catch (cause) {
      const text = kid
        ? `Error in dropping Pgp Key: ${convertToError(cause).message}`
        : 'There was an error revoking your proof. You can click the button to try again.'
      throw new Error(text, {cause})
    }
  })
  listenAction('profile:recheckProof', ({config}, {payload}) =>
    orGlobalError(async () => {
      await proveCheckProofRpcPromise(payload, waitingKey)
      return reloadProfile(config.username)
    })
  )

  listenAction('profile:hideStellar', (_state, {payload: {hidden}}) =>
    orGlobalError(async () => {
      const args = [{key: 'hidden', value: hidden ? '1' : '0'}]
      await apiserverPostRpcPromise({args, endpoint: 'stellar/hidden'}, trackerWaitingKey)
    })
  )
}
