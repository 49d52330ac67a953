/*
 * Turns stored messages, and those still waiting to be sent, into the records the client displays.
 * The short forms come first: textOf gives what a person typed, and summaryOf builds on it to
 * describe a message in one line. toUIMessage combines these with reactions, file addresses,
 * previews and the viewer's rights, while toOutboxMessage does a smaller version for the outbox.
 * Addresses with host and token are made at this point and not stored with the message. Whether a
 * message has exploded is judged against the clock at each call.
 */
import type {
  AssetMetadata,
  MessageBody,
  UIMessage,
  UIMessageValid,
  UIReactionMap,
  UnfurlDisplay,
  UnfurlImage,
} from '@/constants/protocol/calls/chat-records'
import {
  AssetMetadataType,
  ChannelMention,
  MessageSystemType,
  MessageType,
  MessageUnboxedState,
  OutboxStateType,
  PreviewLocationTyp,
  UnfurlType,
} from '@/constants/protocol/chat1/enums'
import {TeamRole} from '@/constants/protocol/zarnith1/enums'
import {formatAudioRecordDuration} from '@/util/format-duration'
import {deviceFiles} from '../device-files'
import {isAtLeast} from '../teams/state'
import type {World} from '../world'
import {decorate, decorateEmoji} from './decorate'
import {markPayment} from './payments'
import {type Conversation, type Message, type Outgoing, viewOf} from './state'

/** What somebody has written: a text, or the title of a file. */
export const textOf = (body: MessageBody) => {
  switch (body.messageType) {
    case MessageType.text:
      return body.text.body
    case MessageType.flip:
      return body.flip.text
    case MessageType.attachment:
      return body.attachment.object.title
    case MessageType.headline:
      return body.headline.headline
    // Joins, pins, payments and the like hold nothing that somebody typed; summaryOf has wording
    // of its own for them.
    default:
      return ''
  }
}

/**
 * Three names come out as ann, bob, and carl; a missing list is treated as one without names.
 */
const list = (names: readonly string[] | null | undefined) => new Intl.ListFormat('en').format(names ?? [])

const systemSummary = (body: MessageBody & {messageType: typeof MessageType.system}) => {
  const {system} = body
  switch (system?.systemType) {
    case MessageSystemType.addedtoteam:
      // One person added alone is named in addee, which is used when there is no bulkAdds.
      return `added ${list(system.addedtoteam?.bulkAdds ?? [system.addedtoteam?.addee ?? ''])} to the team`
    case MessageSystemType.createteam:
      return `created the team ${system.createteam?.team}`
    case MessageSystemType.complexteam:
      return `made ${system.complexteam?.team} a big team`
    case MessageSystemType.newchannel:
      return 'created a new channel'
    case MessageSystemType.changeretention:
      return 'changed how long messages are kept'
    case MessageSystemType.bulkaddtoconv:
      return `added ${list(system.bulkaddtoconv?.usernames)} to the channel`
    case MessageSystemType.gitpush:
      return `pushed to ${system.gitpush?.repoName}`
    case MessageSystemType.inviteaddedtoteam:
      return 'joined the team'
    case MessageSystemType.sbsresolve:
      return `${system.sbsresolve?.prover} can read this chat now`
    // Also catches a body without system details, so a line comes out in either case.
    default:
      return 'changed the team'
  }
}

/** A message in one line, as an inbox shows it. */
export const summaryOf = (message: Message) => {
  const {body, isDeleted} = message
  // Checked before the body is looked at, so the words of a deleted or exploded message don't
  // reach the inbox or the bodySummary field.
  if (isDeleted || isExpired(message)) return ''
  switch (body.messageType) {
    case MessageType.attachment: {
      const {filename, metadata, title} = body.attachment.object
      // A voice message is stored as a video asset marked as audio. A title wins over this label,
      // and the file name is used only when neither applies.
      const isVoice = metadata.assetType === AssetMetadataType.video && metadata.video?.isAudio
      return title || (isVoice ? 'Voice message' : filename)
    }
    case MessageType.headline:
      return `set the channel description: ${body.headline.headline}`
    case MessageType.metadata:
      return `renamed the channel to #${body.metadata.conversationTitle}`
    case MessageType.join:
      return 'joined'
    case MessageType.leave:
      return 'left'
    case MessageType.sendpayment:
      return 'sent a payment'
    case MessageType.requestpayment:
      return 'requested a payment'
    case MessageType.pin:
      return 'pinned a message'
    case MessageType.system:
      return systemSummary(body)
    default:
      // Each run of white space, line breaks included, becomes one space, which keeps a text of
      // several lines on a single one.
      return textOf(body).replace(/\s+/g, ' ')
  }
}

/**
 * True as soon as somebody has ended the message early, whatever time is left, and otherwise from
 * the moment at is reached. No timer marks the message, so the answer can change between two
 * calls.
 */
export const isExpired = ({explodes}: Message) => !!explodes && (!!explodes.by || explodes.at <= Date.now())

/**
 * Keyed by emoji and then by username, with the time of each reaction; a message without reactions
 * gives an empty map.
 */
export const toReactionMap = (
  world: World,
  conversation: Conversation,
  {reactions}: Message
): UIReactionMap => ({
  reactions: Object.fromEntries(
    [...(reactions ?? [])].map(([emoji, users]) => [
      emoji,
      {
        decorated: decorateEmoji(emoji, world, conversation, {isBig: false, isReacji: true}),
        users: Object.fromEntries([...users].map(([username, ctime]) => [username, {ctime}])),
      },
    ])
  ),
})

/** Files are served under the number of their message. */
const assetUrlInfo = ({address, token}: World, {id}: Conversation, message: Message) => {
  // Both are needed: the body says that it is an attachment, and the file record holds its type
  // and poster.
  if (message.body.messageType !== MessageType.attachment || !message.file) return null
  const url = `http://${address}/attachment?conv=${id}&msg=${message.id}&token=${token}`
  const {metadata} = message.body.attachment.object
  const video = metadata.assetType === AssetMetadataType.video ? metadata.video : undefined
  // The preview uses the same address as the file, with a poster parameter if the file has one. It
  // is left out if the metadata describes no picture. A duration is given for real videos only,
  // not for voice messages.
  return {
    fullUrl: url,
    fullUrlCached: true,
    inlineVideoPlayable: message.file.type.startsWith('video/'),
    mimeType: message.file.type,
    previewUrl: isShown(metadata) ? `${url}${message.file.poster ? '&poster=true' : ''}` : '',
    videoDuration: video?.durationMs && !video.isAudio ? formatAudioRecordDuration(video.durationMs) : null,
  }
}

const withAddresses = ({address, token}: World, unfurl: UnfurlDisplay): UnfurlDisplay => {
  // Works on a copy, so the stored preview keeps its address without host and token. A preview
  // without an image passes through as it is.
  const served = (image?: UnfurlImage | null) =>
    image && {...image, url: `http://${address}${image.url}&token=${token}`}
  if (unfurl.unfurlType === UnfurlType.giphy)
    return {...unfurl, giphy: {favicon: served(unfurl.giphy.favicon), video: served(unfurl.giphy.video)}}
  // Other kinds have no addresses handled here and are returned unchanged.
  if (unfurl.unfurlType !== UnfurlType.generic) return unfurl
  const {favicon, media} = unfurl.generic
  return {...unfurl, generic: {...unfurl.generic, favicon: served(favicon), media: served(media)}}
}

/** Has a picture. */
const isShown = ({assetType}: AssetMetadata) => assetType !== AssetMetadataType.none

/**
 * The world holds the device of the signed-in user; for others a name is made up, such as bob’s
 * phone.
 */
export const deviceNameOf = ({device, username}: World, owner: string) =>
  owner === username ? device.name : `${owner}’s phone`

/** Outside teams everybody can end an exploding message early. */
export const mayDelete = ({team}: Conversation, {explodes, sender}: Message, viewer: string) =>
  sender === viewer || (team ? isAtLeast(team, viewer, TeamRole.admin) : !!explodes)

/**
 * The type alone isn't enough: toUIMessage also requires that the viewer is the sender.
 */
const editable: ReadonlySet<MessageType> = new Set([MessageType.text, MessageType.attachment])
/**
 * These record what happened in the conversation, and toUIMessage refuses their deletion even to
 * the sender or an admin.
 */
const undeletable: ReadonlySet<MessageType> = new Set([
  MessageType.join,
  MessageType.leave,
  MessageType.metadata,
  MessageType.system,
])
/** A message as one of the members sees it. */
export const toUIMessage = (
  world: World,
  conversation: Conversation,
  message: Message,
  viewer: string,
  isQuoted = false
): UIMessage => {
  const {body, id, isDeleted, replyTo, sender, time} = message
  // The placeholder keeps the id, so a deleted message still holds its place in the numbering.
  if (isDeleted) return {placeholder: {hidden: true, messageID: id}, state: MessageUnboxedState.placeholder}
  // A notice is shown instead of the typed text, while messageBody below still carries the
  // original body.
  const written = message.notice ?? textOf(body)
  const text = written ? decorate(written, world, conversation) : undefined
  // Only one level is quoted. For a reply to a reply, the inner call has isQuoted set and leaves
  // its own quote out, which also stops the recursion.
  const quoted = replyTo && !isQuoted ? conversation.messages[replyTo - 1] : undefined
  // Collapsing is kept for each viewer in one set of ids: a message is looked up by its own id, a
  // preview by the id of its unfurl message.
  const {collapsed} = viewOf(conversation, viewer)
  // etime is 0 for a message that doesn't explode. A flip without a game id of its own is known by
  // the outboxID, the same id toOutboxMessage gives it while it is on its way.
  const valid: UIMessageValid = {
    assetUrlInfo: assetUrlInfo(world, conversation, message),
    atMentions: text?.atMentions ?? [],
    bodySummary: summaryOf(message),
    channelMention: text?.channelMention ?? ChannelMention.none,
    channelNameMentions: text?.channelNameMentions ?? [],
    ctime: time,
    decoratedTextBody: text ? markPayment(text.decorated, message) : null,
    etime: message.explodes?.at ?? 0,
    explodedBy: message.explodes?.by ?? null,
    flipGameID: body.messageType === MessageType.flip ? (message.flip?.gameID ?? message.outboxID) : null,
    isCollapsed: collapsed?.has(id) ?? false,
    isDeleteable: !undeletable.has(body.messageType) && mayDelete(conversation, message, viewer),
    isEditable: editable.has(body.messageType) && sender === viewer,
    isEphemeral: !!message.explodes,
    isEphemeralExpired: isExpired(message),
    messageBody: body,
    messageID: id,
    outboxID: message.outboxID ?? null,
    pinnedMessageID: message.pins ?? null,
    reactions: toReactionMap(world, conversation, message),
    replyTo: quoted ? toUIMessage(world, conversation, quoted, viewer, true) : null,
    senderDeviceName: deviceNameOf(world, sender),
    senderDeviceRevokedAt: message.deviceRevokedAt,
    senderDeviceType: 'mobile',
    senderUsername: sender,
    superseded: !!message.isEdited,
    unfurls: (message.unfurls ?? []).map(unfurl => ({
      ...unfurl,
      unfurl: withAddresses(world, unfurl.unfurl),
      isCollapsed: collapsed?.has(unfurl.unfurlMessageID) ?? false,
    })),
  }
  return {state: MessageUnboxedState.valid, valid}
}

/** The same for a message on its way, which only its sender sees. */
export const toOutboxMessage = (world: World, outgoing: Outgoing): UIMessage => {
  const {body, conversation, error, outboxID, path = ''} = outgoing
  // Only an attachment has a preview and a title; for other bodies both are left without a value.
  const file = body.messageType === MessageType.attachment ? body.attachment : undefined
  // Whether the message will explode is read from its lifetime, where toUIMessage looks at
  // explodes. An error moves it to the error state; without one it counts as sending.
  return {
    outbox: {
      body: textOf(body),
      ctime: outgoing.time,
      decoratedTextBody: decorate(textOf(body), world, conversation).decorated,
      filename: path,
      flipGameID: body.messageType === MessageType.flip ? outboxID : null,
      isEphemeral: !!outgoing.lifetime,
      messageType: body.messageType,
      ordinal: outgoing.ordinal,
      outboxID,
      preview: file
        ? {
            baseMetadata: file.object.metadata,
            // A video is no picture of itself, and neither a GIF of the service nor a file of a folder lies on the phone.
            location:
              !deviceFiles.has(path) || outgoing.file?.poster
                ? null
                : {
                    ltyp: PreviewLocationTyp.url,
                    url: `http://${world.address}/device-files?path=${encodeURIComponent(path)}`,
                  },
            metadata: file.preview?.metadata,
          }
        : null,
      state: error ? {error, state: OutboxStateType.error} : {state: OutboxStateType.sending},
      title: file?.object.title,
    },
    state: MessageUnboxedState.outbox,
  }
}
