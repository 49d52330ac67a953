/*
 * Carries chat actions about bots to the service and hands the answers back as actions for the
 * store. The refresh listeners read commands, role and settings and file what they get. Adding,
 * editing and removing end in close, which is reached when the service call has succeeded. If the
 * call throws, the bot's screens stay open.
 */
import {createGetFeaturedBots} from '@/constants/actions/bots'
import {
  createSetBotPublicCommands,
  createSetBotRoleInConv,
  createSetBotSettings,
} from '@/constants/actions/chat'
import {createClearModals} from '@/constants/actions/route-tree'
import {createGetMembers} from '@/constants/actions/teams'
import {type ConversationIDKey, getMeta, waitingKeyBotAdd, waitingKeyBotRemove} from '@/constants/chat'
import {keyToConversationID} from '@/constants/chat/ids'
import {
  localAddBotMemberRpcPromise,
  localGetBotMemberSettingsRpcPromise,
  localGetTeamRoleInConversationRpcPromise,
  localListPublicBotCommandsLocalRpcPromise,
  localRemoveBotMemberRpcPromise,
  localSetBotMemberSettingsRpcPromise,
} from '@/constants/protocol/chat1'
import {TeamRole} from '@/constants/protocol/zarnith1'
import {teamRoleByEnum} from '@/constants/teams/roles'
import logger from '@/engine/logger'
import type {RootState} from '@/reducers'
import {carryOut} from '@/util/carry-out'
import {listenAction} from '@/util/listener'

interface Permissions {
  allowCommands: boolean
  allowMentions: boolean
  convs: ReadonlyArray<ConversationIDKey>
}

/**
 * Renames the fields of an action to those the service takes, and copies the read-only list of
 * conversations into a new array.
 */
const toSettings = ({allowCommands, allowMentions, convs}: Permissions) => ({
  cmds: allowCommands,
  convs: [...convs],
  mentions: allowMentions,
})

interface Bot {
  conversationIDKey: ConversationIDKey
  username: string
}

/**
 * Picks just these two fields from a payload that may hold more, and turns the conversation key
 * into the id that the service expects.
 */
const inConversation = ({conversationIDKey, username}: Bot) => ({
  convID: keyToConversationID(conversationIDKey),
  username,
})

/** Leaves the bot's screens, and reads again which members are bots. */
const close = (state: RootState, conversationIDKey: ConversationIDKey) => {
  const {teamID, teamname} = getMeta(state, conversationIDKey)
  // A conversation without a team name yields false in place of the second action, as there is no
  // team whose members could be read.
  return [createClearModals(), !!teamname && createGetMembers({teamID})]
}

export const initChatBots = () => {
  listenAction('chat2:loadNextBotPage', async ({chat2}, {payload: {pageSize}}, {dispatch}) => {
    // The store holds the number of the page reached so far, so the request is for the one after
    // it: with 0 stored, page 1 is fetched.
    await carryOut(dispatch, () => createGetFeaturedBots({limit: pageSize, page: chat2.featuredBotsPage + 1}))
  })
  listenAction('chat2:refreshBotPublicCommands', async (_state, {payload: {username}}) => {
    try {
      const {commands} = await localListPublicBotCommandsLocalRpcPromise({username})
      // The service may answer null for no commands. Of each command the name alone is kept.
      const names = (commands ?? []).map(({name}) => name)
      return createSetBotPublicCommands({commands: {commands: names, loadError: false}, username})
    } catch (error) {
      logger.info('refreshBotPublicCommands: failed to get public commands:', error)
      // Filing an empty list with loadError set replaces what an earlier read had stored for this
      // bot.
      return createSetBotPublicCommands({commands: {commands: [], loadError: true}, username})
    }
  })
  listenAction('chat2:refreshBotRoleInConv', async (_state, {payload}) => {
    const role = teamRoleByEnum[await localGetTeamRoleInConversationRpcPromise(inConversation(payload))]
    // A number missing from the role table and the role none both become null, so readers of the
    // store need one check for a bot that is not in the conversation.
    return createSetBotRoleInConv({...payload, role: role && role !== 'none' ? role : null})
  })
  listenAction('chat2:refreshBotSettings', async (_state, {payload}) =>
    createSetBotSettings({
      ...payload,
      settings: await localGetBotMemberSettingsRpcPromise(inConversation(payload)),
    })
  )

  // An unrestricted bot gets the full bot role and null settings, whatever permissions the payload
  // carries. The settings count for a restricted bot alone.
  listenAction('chat2:addBotMember', async (state, {payload}) => {
    const {conversationIDKey, restricted} = payload
    await localAddBotMemberRpcPromise(
      {
        ...inConversation(payload),
        botSettings: restricted ? toSettings(payload) : null,
        role: restricted ? TeamRole.restrictedbot : TeamRole.bot,
      },
      waitingKeyBotAdd
    )
    return close(state, conversationIDKey)
  })
  // Editing shares the waiting key of adding, so progress and errors of both show up in the same
  // place. The role is not touched here.
  listenAction('chat2:editBotSettings', async (state, {payload}) => {
    await localSetBotMemberSettingsRpcPromise(
      {...inConversation(payload), botSettings: toSettings(payload)},
      waitingKeyBotAdd
    )
    return close(state, payload.conversationIDKey)
  })
  listenAction('chat2:removeBotMember', async (state, {payload}) => {
    await localRemoveBotMemberRpcPromise(inConversation(payload), waitingKeyBotRemove)
    return close(state, payload.conversationIDKey)
  })
}
