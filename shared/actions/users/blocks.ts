/*
 * Keeps the store's record of who is blocked in step with the service, and sends the user's own
 * blocks and reports. Most of what is learned arrives as an updateBlockState action, from an
 * explicit question or from a user card. Setting blocks and searching for people don't write the
 * record themselves but dispatch getBlockState, so the service's answer is what gets shown.
 */
import {createDismissBlockButtons} from '@/constants/actions/chat'
import {createGetBlockState, createUpdateBlockState} from '@/constants/actions/users'
import {
  userGetUserBlocksRpcPromise,
  userReportUserRpcPromise,
  userSetUserBlocksRpcPromise,
} from '@/constants/protocol/zarnith1'
import {guiIDToUsername} from '@/constants/tracker'
import {getUserBlocksWaitingKey, reportUserWaitingKey, setUserBlocksWaitingKey} from '@/constants/users'
import {listenAction} from '@/util/listener'
import {unblockConversation} from '../chat/settings'
import {listenToWish} from '../wishes'

export const initBlocks = () => {
  let questions = 0
  /** The latest question about each user that has been answered. An earlier one knows less. */
  const answered = new Map<string, number>()
  listenAction('common:resetStore', () => answered.clear())
  listenAction('users:getBlockState', async (_state, {payload: {usernames}}) => {
    // Numbered before the call, so the numbers follow the order of asking and not that of
    // answering.
    const question = ++questions
    const all = await userGetUserBlocksRpcPromise({usernames}, getUserBlocksWaitingKey)
    // If question 2 about nils is answered before question 1 about bob and nils, the late answer
    // still counts for bob (0 < 1) but not for nils (2 < 1 fails).
    const blocks = all?.filter(({username}) => (answered.get(username) ?? 0) < question) ?? []
    for (const {username} of blocks) answered.set(username, question)
    return blocks.length > 0 && createUpdateBlockState({blocks})
  })
  listenToWish('users:setUserBlocks', async ({chat2, config}, {payload: {blocks}}, {dispatch}) => {
    if (blocks.length === 0) return
    await userSetUserBlocksRpcPromise({blocks}, setUserBlocksWaitingKey)
    // Their avatars show it.
    dispatch(createGetBlockState({usernames: blocks.map(({username}) => username)}))
    // Nobody is offered to block them again.
    for (const [teamID, {adder}] of chat2.blockButtonsMap)
      if (blocks.some(({setChatBlock, username}) => setChatBlock && username === adder))
        dispatch(createDismissBlockButtons({teamID}))
    // Compared with false because setChatBlock may be absent, which leaves the chat block as it
    // was and so must not unblock the conversation.
    for (const {setChatBlock, username} of blocks)
      if (setChatBlock === false) await unblockConversation([config.username, username])
  })
  listenToWish('users:reportUser', (_state, {payload}) =>
    userReportUserRpcPromise(payload, reportUserWaitingKey)
  )
  listenAction('engine-gen:zarnith1Identify3UiIdentify3UpdateUserCard', ({tracker2}, {payload}) => {
    const {card, guiID} = payload.params
    const username = guiIDToUsername(tracker2, guiID)
    const block = {chatBlocked: card.blocked, followBlocked: card.hidFromFollowers}
    return !!username && createUpdateBlockState({blocks: [{...block, username}]})
  })
  listenAction(
    'team-building:searchResultsLoaded',
    (_state, {payload: {namespace, users}}) =>
      namespace === 'people' &&
      createGetBlockState({usernames: users.flatMap(({serviceMap}) => serviceMap.zarnith || [])})
  )
}
