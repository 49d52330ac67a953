import type {MessageBody, UICoinFlipStatus} from '@/constants/protocol/calls/chat-records'
import {MessageType, UICoinFlipErrorTyp, UICoinFlipPhase} from '@/constants/protocol/chat1/enums'
import {draw} from '../draw'
import {ServiceError} from '../error'
import {idOf} from '../id'
import type {World} from '../world'
import {chanceOf} from './chance'
import {drawResult} from './flip-results'
import {deviceNameOf, textOf} from './messages'
import {type Conversation, type Flip, type Message, peopleIn} from './state'

/** Between the phases of a flip, in milliseconds. */
const pace = 500

const command = /^\/flip(?:\s+|$)/

/** A text is a flip when it begins with "/flip". */
export const flipBody = (text: string): MessageBody | undefined =>
  command.test(text) ? {flip: {text}, messageType: MessageType.flip} : undefined

/** A flip is known by the id that its message had on the way, so the client can follow it from the start. */
export const newFlip = (conversation: Conversation, {id, outboxID, sender}: Message): Flip => ({
  gameID: outboxID ?? idOf(`${conversation.id} ${id}`),
  phase: UICoinFlipPhase.commitment,
  players: [sender, ...peopleIn(conversation).filter(name => name !== sender)].slice(0, 12),
})

/** A stripe of coloured cells for each player. */
const picture = (words: string, players: number, hue: number) => {
  const chance = chanceOf(words)
  const cells = Array.from({length: players * 16}, (_, cell) => {
    const fill = `hsl(${hue}, 70%, ${Math.round(35 + chance() * 50)}%)`
    return `<rect x="${cell % 16}" y="${Math.floor(cell / 16)}" width="1" height="1" fill="${fill}"/>`
  })
  const size = `width="128" height="80" viewBox="0 0 16 ${players}" preserveAspectRatio="none"`
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" ${size} shape-rendering="crispEdges">${cells.join('')}</svg>`
  return Buffer.from(draw(svg).content).toString('base64')
}

const toStatus = (world: World, {gameID, phase, players}: Flip, text: string): UICoinFlipStatus => {
  const isComplete = phase === UICoinFlipPhase.complete
  // The last one takes their time, and is the one who is missed.
  const revealed = phase === UICoinFlipPhase.commitment ? 0 : players.length - (isComplete ? 0 : 1)
  const absentees = players.slice(revealed).map(user => ({device: deviceNameOf(world, user), user}))
  return {
    commitmentVisualization: picture(`${gameID} commitments`, players.length, 215),
    errorInfo:
      phase === UICoinFlipPhase.error ? {absentee: {absentees}, typ: UICoinFlipErrorTyp.absentee} : null,
    gameID,
    participants: players.map((username, index) => ({
      deviceName: deviceNameOf(world, username),
      reveal: index < revealed ? idOf(`${gameID} ${username}`) : null,
      username,
    })),
    phase,
    resultInfo: isComplete ? drawResult(text.replace(command, '').trim(), chanceOf(gameID)) : null,
    revealVisualization: revealed ? picture(`${gameID} secrets`, revealed, 160) : '',
  }
}

/** The client never asks how a flip stands. */
export const tellOfFlip = (world: World, conversation: Conversation, {body, flip}: Message) => {
  if (flip && conversation.members.has(world.username))
    world.push('chat.1.chatUi.chatCoinFlipStatus', {statuses: [toStatus(world, flip, textOf(body))]})
}

/** Plays a flip that has just been posted. Where the servers fail, a player has disappeared. */
export const playFlip = async (world: World, conversation: Conversation, message: Message) => {
  if (message.body.messageType !== MessageType.flip) return
  const flip = newFlip(conversation, message)
  message.flip = flip
  const enter = (phase: UICoinFlipPhase) => {
    flip.phase = phase
    tellOfFlip(world, conversation, message)
  }
  const gather = async (method: string) => {
    await new Promise<void>(resolve => world.later(pace, resolve))
    await world.server(method)
  }
  try {
    enter(UICoinFlipPhase.commitment)
    await gather('chat.1.remote.flipCommitments')
    enter(UICoinFlipPhase.reveals)
    await gather('chat.1.remote.flipSecrets')
    enter(UICoinFlipPhase.complete)
  } catch (error) {
    if (!(error instanceof ServiceError)) throw error
    enter(UICoinFlipPhase.error)
  }
}
