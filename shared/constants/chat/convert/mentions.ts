import type {UIMessageValid} from '@/constants/protocol/calls/chat-records'
import {ChannelMention} from '@/constants/protocol/chat1/enums'
import {emptyMap, emptySet} from '../empty'
import type {Mentions, MentionsChannel} from '../records/written'

export const channelMentionToMentionsChannel = (mention: ChannelMention): MentionsChannel => {
  switch (mention) {
    case ChannelMention.all:
      return 'all'
    case ChannelMention.here:
      return 'here'
    default:
      return 'none'
  }
}

export const mentions = ({atMentions, channelMention, channelNameMentions}: UIMessageValid): Mentions => ({
  mentionsAt: atMentions?.length ? new Set(atMentions) : emptySet,
  mentionsChannel: channelMentionToMentionsChannel(channelMention),
  mentionsChannelName: channelNameMentions?.length
    ? new Map(channelNameMentions.map(({convID, name}) => [name, convID]))
    : emptyMap,
})
