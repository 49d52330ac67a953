/*
 * Converts the mentions of a message into the forms its record holds.
 */
import type {UIMessageValid} from '@/constants/protocol/calls/chat-records'
import {ChannelMention} from '@/constants/protocol/chat1/enums'
import {emptyMap, emptySet} from '../empty'
import type {ConversationIDKey} from '../ids'
import type {MentionsChannel} from '../records/written'

export const channelMentionToMentionsChannel = (mention: ChannelMention): MentionsChannel => {
  switch (mention) {
    case ChannelMention.all:
      return 'all'
    case ChannelMention.here:
      return 'here'
    // A value that the enum doesn't know also ends here, so it mentions nobody in particular.
    default:
      return 'none'
  }
}

/**
 * Without mentions the shared empty set is returned, so callers must not add to the result.
 */
export const mentionsAt = ({atMentions}: UIMessageValid): Set<string> =>
  atMentions?.length ? new Set(atMentions) : emptySet

/**
 * If two entries have the same name, the later convID wins, as the Map is filled in order.
 */
export const mentionsChannelName = ({channelNameMentions}: UIMessageValid): Map<string, ConversationIDKey> =>
  channelNameMentions?.length
    ? new Map(channelNameMentions.map(({convID, name}) => [name, convID]))
    : emptyMap
