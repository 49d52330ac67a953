/*
 * Lets somebody other than the user act on a conversation through the service's own calls.
 * `someoneActs` picks a conversation, one of its people and a deed, and does nothing if one of
 * them is lacking.
 */
import {TeamRole} from '@/constants/protocol/zarnith1'
import type {Scene, Step} from './scene'

type Talk = Scene['talks'][number]
type Deed = (scene: Scene, talk: Talk, who: string) => unknown

const say: Deed = ({does, words}, talk, who) => does(who, talk, 'postTextNonblock', {body: words()})

/**
 * A deed is as likely as it is often listed, which is why `say` stands here four times. Edits and
 * deletions ask for a message of `who`, replies, reactions and pins for one of anybody. Clearing
 * the history depends on a further draw, as it would otherwise leave the runs little to work with.
 */
const deeds: ReadonlyArray<Deed> = [
  say,
  say,
  say,
  say,
  ({does, upTo, words}, talk, who) =>
    does(who, talk, 'postTextNonblock', {body: words(), ephemeralLifetime: 1 + upTo(8)}),
  ({does, messageOf, words}, talk, who) =>
    does(who, talk, 'postTextNonblock', {body: words(), replyTo: messageOf(talk)?.id}),
  ({does, messageOf, words}, talk, who) =>
    does(who, talk, 'postEditNonblock', {body: words(), target: {messageID: messageOf(talk, who)?.id}}),
  ({does, messageOf}, talk, who) =>
    does(who, talk, 'postDeleteNonblock', {supersedes: messageOf(talk, who)?.id}),
  ({does, messageOf, pick}, talk, who) =>
    does(who, talk, 'postReactionNonblock', {
      body: pick([':+1:', ':tada:']),
      supersedes: messageOf(talk)?.id,
    }),
  ({does, messageOf}, talk, who) => does(who, talk, 'pinMessage', {msgID: messageOf(talk)?.id}),
  ({does}, talk, who) => does(who, talk, 'unpinMessage', {}),
  ({does, pick}, talk, who) =>
    does(who, talk, 'setConvMinWriterRoleLocal', {role: pick([TeamRole.reader, TeamRole.admin])}),
  ({does, upTo}, talk, who) => upTo(4) === 0 && does(who, talk, 'postDeleteHistoryByAge', {age: 0}),
]

/** Somebody else does something in one of the conversations. */
export const someoneActs: Step = scene => {
  const talk = scene.pick(scene.talks)
  const who = talk && scene.pick(talk.people)
  return talk && who && scene.pick(deeds)?.(scene, talk, who)
}
