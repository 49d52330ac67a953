/*
 * Reducer handlers that cache what is known of bots: the featured ones, search results by query,
 * public commands by username, and settings and team roles by conversation and username. A refresh
 * action only drops the cached entry, and the matching set action fills it.
 */
import type {ChatState} from '@/constants/chat/state'
import {UIBotCommandsUpdateStatusTyp} from '@/constants/protocol/chat1/enums'
import type {Handlers} from '@/util/make-reducer'
import {mapGetEnsureValue} from '@/util/maps'

export const bots: Handlers<ChatState> = {
  'bots:setLoadedAllBots': (draft, {payload: {loaded}}) => {
    draft.featuredBotsLoaded = loaded
  },
  'bots:setSearchFeaturedAndUsersResults': (draft, {payload: {query, results}}) => {
    draft.botSearchResults.set(query, results)
  },
  'bots:updateFeaturedBots': (draft, {payload: {bots: featured, page}}) => {
    for (const bot of featured) draft.featuredBotsMap.set(bot.botUsername, bot)
    // A lower page doesn't move the mark back: with page 3 held, page 1 leaves it at 3.
    if (page !== undefined) draft.featuredBotsPage = Math.max(draft.featuredBotsPage, page)
  },
  'chat2:setLoadedBotPage': (draft, {payload: {page}}) => {
    // Unlike the update above, this can also lower the page.
    draft.featuredBotsPage = page
  },

  'chat2:refreshBotPublicCommands': (draft, {payload: {username}}) => {
    draft.botPublicCommands.delete(username)
  },
  'chat2:setBotPublicCommands': (draft, {payload: {commands, username}}) => {
    draft.botPublicCommands.set(username, commands)
  },

  'chat2:refreshBotSettings': (draft, {payload: {conversationIDKey, username}}) => {
    draft.botSettings.get(conversationIDKey)?.delete(username)
  },
  'chat2:setBotRoleInConv': (draft, {payload: {conversationIDKey, role, username}}) => {
    const roles = mapGetEnsureValue(draft.botTeamRoleInConvMap, conversationIDKey, new Map())
    // A role of undefined means none, so the entry goes.
    if (role === undefined) roles.delete(username)
    else roles.set(username, role)
  },
  'chat2:setBotSettings': (draft, {payload: {conversationIDKey, settings, username}}) => {
    mapGetEnsureValue(draft.botSettings, conversationIDKey, new Map()).set(username, settings)
  },
  'engine-gen:chat1ChatUiChatBotCommandsUpdateStatus': (draft, {payload: {params}}) => {
    const {convID, status} = params
    draft.botCommandsUpdateStatusMap.set(convID, status.typ)
    // Settings are read from this status only. They replace the conversation's whole map, so bots
    // missing from them lose their entry, and null settings leave it empty.
    if (status.typ === UIBotCommandsUpdateStatusTyp.uptodate)
      draft.botSettings.set(convID, new Map(Object.entries(status.uptodate.settings ?? {})))
  },
}
