/*
 * Checks which name, if any, stands above a message, given the message before it and the user, who
 * is alice here. Each row holds a title, the expected name, the message and the one before; an
 * empty name means that none is shown.
 */
import {
  type Message,
  makeMessageAttachment,
  makeMessageSendPayment,
  makeMessageSetChannelname,
  makeMessageSystemAddedToTeam,
  makeMessageSystemInviteAccepted,
  makeMessageSystemJoined,
  makeMessageSystemSBSResolved,
  makeMessageSystemText,
  makeMessageText,
} from '@/constants/chat'
import {getUsernameToShow} from './author'

const pause = 15 * 60 * 1000
const bob = {author: 'bob', timestamp: 1000}
const text = makeMessageText(bob)
/**
 * Exactly 15 minutes after the first text: 1000 + 900000 = 901000, which still counts as the same
 * breath. One millisecond more, 901001 in the third row, brings the name back.
 */
const later = makeMessageText({...bob, timestamp: 1000 + pause})

// Null means that no message comes before. Some notices show somebody other than the author: carol
// who added, dave who was invited, erin who proved. The same invitation shows no name when the
// invitee is the user.
test.each<[string, string, Message, Message | null]>([
  ['the first message', 'bob', text, null],
  ['more in the same breath', '', later, text],
  ['more after a pause', 'bob', makeMessageText({...bob, timestamp: 1001 + pause}), text],
  ['a message without a time before it', '', later, makeMessageText({author: 'bob'})],
  ['somebody else', 'bob', later, makeMessageText({...bob, author: 'carol'})],
  ['a bot in the name of the same person', 'bob', makeMessageText({...bob, botUsername: 'poll'}), text],
  ['a text below a picture', '', later, makeMessageAttachment(bob)],
  ['a text below a notice', 'bob', later, makeMessageSystemText(bob)],
  ['a payment', 'bob', makeMessageSendPayment(bob), text],
  ['who joined', '', makeMessageSystemJoined(bob), null],
  ['who was added', 'carol', makeMessageSystemAddedToTeam({...bob, adder: 'carol'}), null],
  ['an invitation that the user took', '', makeMessageSystemInviteAccepted({invitee: 'alice'}), null],
  ['an invitation that another one took', 'dave', makeMessageSystemInviteAccepted({invitee: 'dave'}), null],
  ['a proof', 'erin', makeMessageSystemSBSResolved({...bob, prover: 'erin'}), null],
  ['a new channel name', 'bob', makeMessageSetChannelname({...bob, newChannelname: 'maps'}), null],
  ['the first channel name', '', makeMessageSetChannelname({...bob, newChannelname: 'general'}), null],
])('above %s stands "%s"', (_, username, message, previous) => {
  expect(getUsernameToShow(message, previous, 'alice')).toBe(username)
})
