/*
 * Sends the signed-in user's inbox to the client and keeps it current. A request for the layout
 * pushes the ordered rows and then a light item for each row; the client asks for full items by
 * id, and conversations that can't be read come back as failures. Later changes go through
 * inboxChanged, which compares the present order with the one stored at the last layout and pushes
 * a new layout only if they differ. How many small conversations are sent is kept in chat.listed,
 * which two of the handlers change.
 */
import {hiddenStatuses} from '@/constants/chat/hidden-statuses'
import {conversationIDToKey, keyToConversationID} from '@/constants/chat/ids'
import type {
  UIInboxBigTeamRow,
  UIInboxLayout,
  UIInboxSmallTeamRow,
  UnverifiedInboxUIItems,
} from '@/constants/protocol/calls/chat-records'
import {
  ConversationErrorType,
  ConversationStatus,
  StaleUpdateType,
  UIInboxBigTeamRowTyp,
} from '@/constants/protocol/chat1/enums'
import type {Handlers} from '../handlers'
import {pushBadges} from '../notifications'
import type {World} from '../world'
import {isBig, snippetOf, timeOf, toInboxItem, toUnverifiedItem} from './inbox-items'
import {type Conversation, fewSmall, peopleIn, viewOf} from './state'

/**
 * The widget list repeats the top of smallTeams, so it holds the rows with the latest messages.
 */
const widgetRows = 3

const isMuted = (conversation: Conversation, username: string) =>
  viewOf(conversation, username).status === ConversationStatus.muted

/** What the inbox of the signed-in user lists: big teams by name, the others by their last message. */
const listed = ({chat, username}: World) => {
  // The time is stored beside each conversation so that sorting doesn't look for the last visible
  // message at every comparison.
  const small: Array<{conversation: Conversation; time: number}> = []
  const big: Conversation[] = []
  for (const conversation of chat.conversations.values()) {
    if (!conversation.members.has(username) || hiddenStatuses.has(viewOf(conversation, username).status))
      continue
    // A conversation that names a successor gives way to it; one closed without a successor stays
    // in the list.
    if (conversation.closed?.successor) continue
    // An empty conversation is shown only to the user who opened it. Where openedBy isn't set, the
    // default lets it through for everybody.
    const {messages, openedBy = username} = conversation
    if (messages.length === 0 && openedBy !== username) continue
    if (isBig(conversation)) big.push(conversation)
    else small.push({conversation, time: timeOf(conversation)})
  }
  // The team's name leads, which puts the channels of a team side by side, as bigRows needs them.
  // The general channel leaves its own name out of the key, so it isn't sorted under g.
  const key = ({channel, team}: Conversation) => `${team?.name} ${channel === 'general' ? '' : channel}`
  return {
    big: big.sort((a, b) => key(a).localeCompare(key(b))),
    small: small.sort((a, b) => b.time - a.time).map(({conversation}) => conversation),
  }
}

const smallRow = (world: World, conversation: Conversation): UIInboxSmallTeamRow => {
  const {id, team} = conversation
  const {username} = world
  const {decoration, text} = snippetOf(world, conversation, username)
  // Ann sees her chat with bob as bob, while a chat with nobody else in it falls back to her own
  // name.
  const others = peopleIn(conversation).filter(member => member !== username)
  return {
    convID: id,
    draft: viewOf(conversation, username).draft,
    isMuted: isMuted(conversation, username),
    isTeam: !!team,
    name: team?.name ?? (others.join(',') || username),
    snippet: text,
    snippetDecoration: decoration,
    time: timeOf(conversation),
  }
}

const bigRows = (world: World, conversations: readonly Conversation[]) =>
  conversations.flatMap((conversation, index): UIInboxBigTeamRow[] => {
    const {channel, id, team} = conversation
    // Only conversations with a team are ever listed as big; the test also tells the type checker
    // so.
    if (!team) return []
    const row: UIInboxBigTeamRow = {
      channel: {
        channelname: channel,
        convID: id,
        draft: viewOf(conversation, world.username).draft,
        isMuted: isMuted(conversation, world.username),
        teamname: team.name,
      },
      state: UIInboxBigTeamRowTyp.channel,
    }
    // A label goes in front of the first channel of each team, so a team with two channels takes
    // three rows. Comparing with the previous row works only because the list is sorted by team.
    if (conversations[index - 1]?.team === team) return [row]
    return [{label: {id: team.id, name: team.name}, state: UIInboxBigTeamRowTyp.label}, row]
  })

/** What a client must hear of: which conversations there are, in which order, under which names. */
const orderOf = ({username}: World, conversations: readonly Conversation[]) =>
  conversations.map(one => [one.id, one.team?.name, one.channel, isMuted(one, username)].join(' ')).join()

const pushLayout = (world: World, {big, small}: ReturnType<typeof listed>) => {
  // The limit may be infinite, in which case slice takes the whole list.
  const smallTeams = small.slice(0, world.chat.listed).map(conversation => smallRow(world, conversation))
  const layout: UIInboxLayout = {
    bigTeams: bigRows(world, big),
    smallTeams,
    totalSmallTeams: small.length,
    widgetList: smallTeams.slice(0, widgetRows),
  }
  // Records the full order, including small conversations beyond the limit, small before big.
  // inboxChanged must build its list the same way, or the two would differ at every change.
  world.chat.order = orderOf(world, [...small, ...big])
  world.push('chat.1.chatUi.chatInboxLayout', {layout: JSON.stringify(layout)})
}

/** Sends the inbox, and with it what is known of each conversation before it is read. */
const pushInbox = (world: World) => {
  // Layout and items are made from one listing and cut at the same limit, so every row sent has
  // its item.
  const conversations = listed(world)
  pushLayout(world, conversations)
  const inbox: UnverifiedInboxUIItems = {
    items: [...conversations.small.slice(0, world.chat.listed), ...conversations.big].map(conversation =>
      toUnverifiedItem(world, conversation, world.username)
    ),
  }
  world.push('chat.1.chatUi.chatInboxUnverified', {inbox: JSON.stringify(inbox)})
}

/** To be called after every change to a conversation; several at once give one new inbox. */
export const inboxChanged = (world: World) => {
  const {chat} = world
  // A refresh that is already waiting reads the state only when it runs, so it covers this change
  // as well.
  if (chat.isRefreshing) return
  chat.isRefreshing = true
  Promise.resolve().then(() => {
    // Lowered before the work starts, so that a change made during the push can ask for another
    // refresh.
    chat.isRefreshing = false
    // The user may have signed out since the refresh was asked for.
    if (!world.username) return
    const conversations = listed(world)
    // A new message in the conversation already on top leaves the order alone, so no layout is
    // sent, but the badges are.
    if (chat.order !== orderOf(world, [...conversations.small, ...conversations.big]))
      pushLayout(world, conversations)
    pushBadges(world)
  })
}

/**
 * The light item travels inside the error, so the client can still show the conversation. The type
 * tells whether the viewer's own key would open it or somebody else's is awaited.
 */
const pushRekeyNeeded = (world: World, conversation: Conversation, viewer: string) => {
  const {otherrekeyneeded, selfrekeyneeded} = ConversationErrorType
  const {id, rekeyers} = conversation
  world.push('chat.1.chatUi.chatInboxFailed', {
    convID: keyToConversationID(id),
    error: {
      message: 'Waiting for a rekey',
      rekeyInfo: {rekeyers, writerNames: peopleIn(conversation)},
      remoteConv: toUnverifiedItem(world, conversation, viewer),
      typ: rekeyers?.includes(viewer) ? selfrekeyneeded : otherrekeyneeded,
    },
  })
}

const pushUnknown = (world: World, convID: Uint8Array) =>
  world.push('chat.1.chatUi.chatInboxFailed', {
    convID,
    error: {message: 'There is no such conversation.', typ: ConversationErrorType.permanent},
  })

export const inbox: Handlers = {
  'chat.1.local.requestInboxLayout': (_params, world) => pushInbox(world),
  'chat.1.local.requestInboxSmallIncrease': (_params, world) => {
    // The limit stays lifted for later layouts too, until a reset request puts fewSmall back.
    world.chat.listed = Number.POSITIVE_INFINITY
    pushInbox(world)
  },
  'chat.1.local.requestInboxSmallReset': (_params, world) => {
    world.chat.listed = fewSmall
    pushInbox(world)
  },
  'chat.1.local.requestInboxUnbox': ({convIDs}, world, {me}) => {
    // Ids that are unknown or wait for a rekey are reported one by one during the loop and left
    // out of the result. The readable ones follow in a single push, which is sent even if there
    // are none.
    const convs = convIDs.flatMap(id => {
      const conversation = world.chat.conversations.get(conversationIDToKey(id))
      if (!conversation) pushUnknown(world, id)
      if (conversation?.rekeyers) pushRekeyNeeded(world, conversation, me)
      return conversation && !conversation.rekeyers ? [toInboxItem(world, conversation, me)] : []
    })
    world.push('chat.1.chatUi.chatInboxConversation', {convs: JSON.stringify(convs)})
  },
  /** A client that comes back has to load again what it has missed. */
  'zarnith.1.delegateUiCtl.registerChatUI': (_params, {chat, push}) => {
    const updates = [...chat.missed].map(({id}) => ({
      convID: keyToConversationID(id),
      updateType: StaleUpdateType.newactivity,
    }))
    // Emptied once the updates are built, so registering again doesn't report the same
    // conversations twice.
    chat.missed.clear()
    if (updates.length) push('chat.1.NotifyChat.chatThreadsStale', {updates})
    // Sends one clear for each that was missed and counts down to 0: two missed clears give two
    // pushes.
    for (; chat.missedClears > 0; chat.missedClears--) push('chat.1.chatUi.chatClearWatch', {})
  },
}
