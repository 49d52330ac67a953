/*
 * Reducer handlers for facts kept beside the message records, such as payments, coin flips,
 * mentions, link prompts and emoji, and for the state of the info panel. They write straight into
 * a map or field of the draft, and where maps are nested, the inner one is created on first use.
 */
import {defaultTopReacjis} from '@/constants/chat/reacjis'
import type {ChatState} from '@/constants/chat/state'
import type {Handlers} from '@/util/make-reducer'
import {mapGetEnsureValue} from '@/util/maps'

/** What messages show besides their records, and the panel beside the thread. */
export const details: Handlers<ChatState> = {
  'chat2:dismissBottomBanner': (draft, {payload: {conversationIDKey}}) => {
    draft.dismissedInviteBannersMap.set(conversationIDKey, true)
  },
  'chat2:loadedUserEmoji': (draft, {payload: {results}}) => {
    // Either level may be missing: no groups gives two empty lists, and a group without emojis
    // adds nothing to the flat one.
    const groups = results.emojis?.emojis ?? []
    draft.userEmojis = groups
    draft.userEmojisForAutocomplete = groups.flatMap(({emojis}) => emojis ?? [])
  },
  'chat2:paymentInfoReceived': (draft, {payload: {conversationIDKey, messageID, paymentInfo}}) => {
    // Payments and requests share this map by message ID; a payment is also stored by its payment
    // ID.
    mapGetEnsureValue(draft.accountsInfoMap, conversationIDKey, new Map()).set(messageID, paymentInfo)
    draft.paymentStatusMap.set(paymentInfo.paymentID, paymentInfo)
  },
  'chat2:requestInfoReceived': (draft, {payload: {conversationIDKey, messageID, requestInfo}}) => {
    mapGetEnsureValue(draft.accountsInfoMap, conversationIDKey, new Map()).set(messageID, requestInfo)
  },
  'chat2:setMaybeMentionInfo': (draft, {payload: {info, name}}) => {
    draft.maybeMentionMap.set(name, info)
  },
  'chat2:showInfoPanel': (draft, {payload: {show, tab}}) => {
    draft.infoPanelShowing = show
    // Closing the panel forgets the tab.
    draft.infoPanelSelectedTab = show ? tab : undefined
  },
  'chat2:staticConfigLoaded': (draft, {payload: {staticConfig}}) => {
    draft.staticConfig = staticConfig
  },
  'chat2:unfurlTogglePrompt': (draft, {payload: {conversationIDKey, domain, messageID, show}}) => {
    const prompts = mapGetEnsureValue(draft.unfurlPromptMap, conversationIDKey, new Map())
    const domains = mapGetEnsureValue(prompts, messageID, new Set())
    // Hiding the prompt for one domain leaves the message's other domains as they are.
    if (show) domains.add(domain)
    else domains.delete(domain)
  },
  'chat2:updateCoinFlipStatus': (draft, {payload: {statuses}}) => {
    for (const status of statuses) draft.flipStatusMap.set(status.gameID, status)
  },
  'chat2:updateLastCoord': (draft, {payload: {coord}}) => {
    draft.lastCoord = coord
  },
  'chat2:updateUserReacjis': (draft, {payload: {userReacjis}}) => {
    // Without a value the earlier reacjis stay. Below, the defaults step in only for a missing top
    // list, so an empty one is kept.
    if (!userReacjis) return
    const {skinTone, topReacjis} = userReacjis
    draft.userReacjis = {skinTone, topReacjis: topReacjis ?? defaultTopReacjis}
  },
}
