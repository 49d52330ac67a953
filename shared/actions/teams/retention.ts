/*
 * Keeps the stored retention policy of each team in step with the service. Reading it, saving the
 * user's choice and hearing of a change through conversation metas all end in the same action,
 * which puts a policy into the store under its team ID. A read gives way to whatever was stored
 * while it waited. An answer that can't be converted becomes an error under the team's waiting
 * key, and the stored policy stays as it was.
 */
import {createSetTeamRetentionPolicy} from '@/constants/actions/teams'
import {createBatchChangeWaiting} from '@/constants/actions/waiting'
import {
  localGetTeamRetentionLocalRpcPromise,
  localSetTeamRetentionLocalRpcPromise,
} from '@/constants/protocol/chat1'
import {StatusCode} from '@/constants/protocol/zarnith1'
import {
  retentionPolicyToServiceRetentionPolicy,
  serviceRetentionPolicyToRetentionPolicy,
} from '@/constants/teams/retention'
import {getTeamRetentionPolicyByID} from '@/constants/teams/selectors'
import {retentionWaitingKey, teamWaitingKey} from '@/constants/teams/waiting-keys'
import {convertToError, RPCError} from '@/engine/errors'
import logger from '@/engine/logger'
import {listenAction} from '@/util/listener'

export const initRetention = () => {
  // A policy that can't be had must not look like one that keeps everything.
  listenAction('teams:getTeamRetentionPolicy', async (state, {payload: {teamID}}, {getState}) => {
    const key = teamWaitingKey(teamID)
    const policy = await localGetTeamRetentionLocalRpcPromise({teamID}, key)
    // A change that was told in the meantime is newer than the answer.
    if (getTeamRetentionPolicyByID(getState(), teamID) !== getTeamRetentionPolicyByID(state, teamID)) return
    try {
      const retentionPolicy = serviceRetentionPolicyToRetentionPolicy(policy)
      if (retentionPolicy.type === 'inherit')
        logger.error("RPC returned retention policy of type 'inherit' for team policy")
      return createSetTeamRetentionPolicy({retentionPolicy, teamID})
    } catch (error) {
      const {message} = convertToError(error)
      logger.error(message)
      // The RPC is over by now and didn't fail, so the error has to be put under the key by hand.
      // Raising the count by one and lowering it by one leaves it where it was, for instance 0, 1,
      // 0, with the error attached.
      return createBatchChangeWaiting({
        changes: [
          {increment: true, key},
          {error: new RPCError(message, StatusCode.scgeneric), increment: false, key},
        ],
      })
    }
  })
  listenAction('teams:saveTeamRetentionPolicy', async (_state, {payload: {policy, teamID}}) => {
    // The store is touched after the service has agreed. If the call rejects, the return below
    // isn't reached and the old policy stays.
    await localSetTeamRetentionLocalRpcPromise(
      {policy: retentionPolicyToServiceRetentionPolicy(policy), teamID},
      [teamWaitingKey(teamID), retentionWaitingKey(teamID)]
    )
    // The notice comes with the team's conversations, and an admin may be in none.
    return createSetTeamRetentionPolicy({retentionPolicy: policy, teamID})
  })
  listenAction('chat2:updateTeamRetentionPolicy', (_state, {payload: {metas}}) => {
    // One meta is enough, as long as all metas of a notice belong to the same team.
    const [meta] = metas
    if (meta)
      return createSetTeamRetentionPolicy({retentionPolicy: meta.teamRetentionPolicy, teamID: meta.teamID})
    logger.warn('Got updateTeamRetentionPolicy with no convs; aborting. Local copy may be out of date')
  })
}
