import {uploadAvatarWaitingKey, waitingKey} from '@/constants/profile'
import {
  apiserverPostRpcPromise,
  proveCheckProofRpcPromise,
  revokeRevokeKeyRpcPromise,
  revokeRevokeSigsRpcPromise,
  userProfileEditRpcPromise,
  userUploadUserAvatarRpcPromise,
} from '@/constants/protocol/zarnith1'
import {waitingKey as trackerWaitingKey} from '@/constants/tracker'
import {convertToError} from '@/engine/errors'
import {listenAction} from '@/util/listener'
import {listenToWish} from '../wishes'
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

  listenAction('profile:submitRevokeProof', async (_state, {payload: {kid, proofId}}) => {
    const revocation = kid
      ? revokeRevokeKeyRpcPromise({keyID: kid}, waitingKey)
      : revokeRevokeSigsRpcPromise({sigIDQueries: [proofId]}, waitingKey)
    try {
      await revocation
    } catch (cause) {
      const text = kid
        ? `Error in dropping Pgp Key: ${convertToError(cause).message}`
        : 'There was an error revoking your proof. You can click the button to try again.'
      throw new Error(text, {cause})
    }
  })
  listenToWish('profile:recheckProof', async ({config}, {payload}) => {
    await proveCheckProofRpcPromise(payload, waitingKey)
    return reloadProfile(config.username)
  })

  listenToWish('profile:hideStellar', async (_state, {payload: {hidden}}) => {
    const args = [{key: 'hidden', value: hidden ? '1' : '0'}]
    await apiserverPostRpcPromise({args, endpoint: 'stellar/hidden'}, trackerWaitingKey)
  })
}
