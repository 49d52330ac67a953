import {useCallback, useEffect, useRef, useState} from 'react'
import type {ConversationIDKey} from '@/constants/chat/ids'
import {inboxUIItemToConversationMeta} from '@/constants/chat/metas/convert'
import type {ConversationMeta} from '@/constants/chat/metas/meta'
import {getParticipantInfo} from '@/constants/chat/participants'
import {
  ConversationMembersType,
  localGetTLFConversationsLocalRpcPromise,
  TopicType,
} from '@/constants/protocol/chat1'
import type {TeamID} from '@/constants/teams/ids'
import {userInTeamNotBotWithInfo} from '@/constants/teams/members'
import {getTeamDetails, getTeamNameFromID} from '@/constants/teams/selectors'
import {getChannelsWaitingKey} from '@/constants/teams/waiting-keys'
import {useRPC, useSelector} from '@/util/container'

type Metas = ReadonlyMap<ConversationIDKey, ConversationMeta>
const noMetas: Metas = new Map()

/** All channels of a team, also those that the user isn't in. With `dontLoad` only when asked to. */
export const useAllChannelMetas = (teamID: TeamID, dontLoad = false) => {
  const teamname = useSelector(state => getTeamNameFromID(state, teamID)) ?? ''
  const loadConversations = useRPC(localGetTLFConversationsLocalRpcPromise)
  const [channelMetas, setChannelMetas] = useState(noMetas)
  const [loadingChannels, setLoadingChannels] = useState(true)
  const newest = useRef(0)

  const reloadChannels = useCallback(
    () =>
      new Promise<void>((resolve, reject) => {
        const load = ++newest.current
        // An answer that comes late may be about the team that was shown before.
        const end = (metas?: Metas) => {
          if (load !== newest.current) return
          if (metas) setChannelMetas(metas)
          setLoadingChannels(false)
        }
        setLoadingChannels(true)
        loadConversations(
          [
            {membersType: ConversationMembersType.team, tlfName: teamname, topicType: TopicType.chat},
            getChannelsWaitingKey(teamID),
          ],
          ({convs}) => {
            const metas = convs?.flatMap(item => inboxUIItemToConversationMeta(undefined, item) ?? [])
            end(metas && new Map(metas.map(meta => [meta.conversationIDKey, meta])))
            resolve()
          },
          error => {
            end()
            reject(error)
          }
        )
      }),
    [loadConversations, teamID, teamname]
  )
  useEffect(() => {
    // The waiting key has the error.
    if (!dontLoad) reloadChannels().catch(() => {})
  }, [dontLoad, reloadChannels])

  return {channelMetas, loadingChannels, reloadChannels}
}

/** The people in a channel who are in its team, without bots. */
export const useChannelParticipants = (teamID: TeamID, conversationIDKey: ConversationIDKey) => {
  const {all} = useSelector(state => getParticipantInfo(state, conversationIDKey))
  const {members} = useSelector(state => getTeamDetails(state, teamID))
  return all.filter(username => userInTeamNotBotWithInfo(members, username))
}
