/*
 * Draws the notices in a conversation, such as pins, joins and changes to a team. SystemRow reads
 * the message from the store, noticeOf turns it into an element by its type, and the result is put
 * into the common wrapper. If there is no message or no notice for it, the wrapper is left out as
 * well.
 */
import {use} from 'react'
import {Text} from '@/common-adapters'
import {getMessage, type Message, type Ordinal} from '@/constants/chat'
import {useSelector} from '@/util/container'
import {ConvoIDContext} from '../contexts'
import {WrapperMessage} from '../wrapper'
import {AddedToTeam, InviteAddedToTeamNotice, UsersAddedToConversation} from './additions'
import {ChannelNameMessage, Pin, SetDescriptionMessage} from './channel-changes'
import {GitPush} from './git-push'
import {Joined, Left, SBSProvedNotice} from './joins'
import {ChangeRetention} from './retention'
import {ComplexTeamNotice, CreateTeam, NewChannel, SystemChangeAvatar} from './team-changes'

/**
 * A plain function and not a component, so that its caller can see whether there is anything to
 * draw. Each case narrows the message to the type its component asks for.
 */
const noticeOf = (message: Message) => {
  switch (message.type) {
    case 'pin':
      return <Pin message={message} />
    // For "general" this gives false, which SystemRow returns as it is, so the row is empty.
    case 'setChannelname':
      // Every team begins with this channel.
      return message.newChannelname !== 'general' && <ChannelNameMessage message={message} />
    case 'setDescription':
      return <SetDescriptionMessage message={message} />
    case 'systemAddedToTeam':
      return <AddedToTeam message={message} />
    case 'systemChangeAvatar':
      return <SystemChangeAvatar message={message} />
    case 'systemChangeRetention':
      return <ChangeRetention message={message} />
    case 'systemCreateTeam':
      return <CreateTeam message={message} />
    case 'systemGitPush':
      return <GitPush message={message} />
    case 'systemInviteAccepted':
      return <InviteAddedToTeamNotice message={message} />
    case 'systemJoined':
      return <Joined message={message} />
    case 'systemLeft':
      return <Left message={message} />
    case 'systemNewChannel':
      return <NewChannel message={message} />
    case 'systemSBSResolved':
      return <SBSProvedNotice message={message} />
    case 'systemSimpleToComplex':
      return <ComplexTeamNotice message={message} />
    case 'systemText':
      // The text comes ready worded in the message and is shown unchanged.
      return <Text type="BodySmall">{message.text.stringValue()}</Text>
    case 'systemUsersAddedToConversation':
      return <UsersAddedToConversation message={message} />
    // The row was chosen by the type map, while this goes by the message itself. Should the two
    // disagree, nothing is drawn.
    default:
      return null
  }
}

/** The row of everything that tells what has happened to a conversation, its team or its people. */
export const SystemRow = ({ordinal}: {ordinal: Ordinal}) => {
  const conversationIDKey = use(ConvoIDContext)
  const message = useSelector(state => getMessage(state, conversationIDKey, ordinal))
  const notice = message && noticeOf(message)
  // Whatever should have no row at all must be decided in noticeOf. An element counts as a notice
  // here even if its component then draws null, and it would still get the wrapper.
  return notice && <WrapperMessage ordinal={ordinal}>{notice}</WrapperMessage>
}
