import {useEffect} from 'react'
import {
  createRefreshBotPublicCommands,
  createRefreshBotRoleInConv,
  createRefreshBotSettings,
} from '@/constants/actions/chat'
import {type BotPublicCommands, type ConversationIDKey, getBotCommands} from '@/constants/chat'
import {useDispatch, useEvent, useSelector} from '@/util/container'
import {useLoadAction} from '@/util/use-load-action'

export interface BotInConversation {
  conversationIDKey: ConversationIDKey
  username: string
}

/** Nothing until it is read afresh: what the store has from an earlier visit may be older than a change. */
export const useBotRole = ({conversationIDKey, username}: BotInConversation) => {
  const {error, hasLoaded, reload} = useLoadAction(createRefreshBotRoleInConv({conversationIDKey, username}))
  const role = useSelector(({chat2}) => chat2.botTeamRoleInConvMap.get(conversationIDKey)?.get(username))
  return {error, reload, role: hasLoaded ? role : undefined}
}

/** What a restricted bot may read, just as fresh. */
export const useBotSettings = ({conversationIDKey, username}: BotInConversation, isRestricted: boolean) => {
  const {error, hasLoaded, reload} = useLoadAction(
    isRestricted && createRefreshBotSettings({conversationIDKey, username})
  )
  const settings = useSelector(({chat2}) => chat2.botSettings.get(conversationIDKey)?.get(username))
  return {error, reload, settings: hasLoaded ? settings : undefined}
}

/** Those that the bot offers in this conversation, else its public ones; nothing while they load. */
export const useBotCommands = ({
  conversationIDKey,
  username,
}: BotInConversation): BotPublicCommands | undefined => {
  const dispatch = useDispatch()
  const offered = useSelector(state => getBotCommands(state, conversationIDKey))
  const publicCommands = useSelector(({chat2}) => chat2.botPublicCommands.get(username))
  const commands = offered.filter(command => command.username === username).map(({name}) => name)
  const known = commands.length > 0 ? {commands, loadError: false} : publicCommands
  const loadMissing = useEvent(() => {
    if (!known || known.loadError) dispatch(createRefreshBotPublicCommands({username}))
  })
  useEffect(() => loadMissing(), [loadMissing])
  return known
}
