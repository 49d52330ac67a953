/*
 * Turns the words of a flip into its result. Every random choice comes from the chance passed in,
 * so the same wish with the same sequence of numbers gives the same result.
 */
import type {UICoinFlipResult} from '@/constants/protocol/calls/chat-records'
import {UICoinFlipResultTyp} from '@/constants/protocol/chat1/enums'

/**
 * Must stay from 0 up to but not including 1, or a number could fall outside its range.
 */
type Chance = () => number

const shuffled = <Item>(items: readonly Item[], chance: Chance) =>
  items
    .map(item => ({item, place: chance()}))
    .sort((a, b) => a.place - b.place)
    .map(({item}) => item)

const listed = (text: string) =>
  text
    .split(',')
    .map(item => item.trim())
    .filter(Boolean)

const cards = Array.from({length: 52}, (_, card) => card)

/** By what follows "/flip": nothing, "6", "10..20", "cards", "cards 5 ann, ben" or "tea, coffee". */
export const drawResult = (wish: string, chance: Chance): UICoinFlipResult => {
  // "10..20" gives both ends, while "6" leaves the first undefined and so starts from 1.
  const [, from = '1', to] = wish.match(/^(?:(\d+)\.\.)?(\d+)$/) ?? []
  if (to) {
    // Both ends can come up: for "10..20" a chance of 0.5 gives 10 + floor(0.5 * 11) = 15.
    const number = Number(from) + Math.floor(chance() * (Number(to) - Number(from) + 1))
    return {number: `${number}`, typ: UICoinFlipResultTyp.number}
  }
  if (wish === 'cards') return {deck: shuffled(cards, chance), typ: UICoinFlipResultTyp.deck}
  const [, each, players] = wish.match(/^cards (\d+) (.+)$/) ?? []
  if (players) {
    const deck = shuffled(cards, chance)
    // Dealt cards leave the deck, so no card is in two hands.
    const deal = () => (deck.length >= Number(each) ? deck.splice(0, Number(each)) : null)
    return {hands: listed(players).map(target => ({hand: deal(), target})), typ: UICoinFlipResultTyp.hands}
  }
  const items = listed(wish)
  return items.length > 1
    ? {shuffle: shuffled(items, chance), typ: UICoinFlipResultTyp.shuffle}
    : {coin: chance() < 0.5, typ: UICoinFlipResultTyp.coin}
}
