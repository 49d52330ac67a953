/*
 * Checks which kind of result each wish leads to; with 30 cards each, ann leaves 22 in the deck,
 * too few for ben, who gets null.
 */
import {chanceOf} from './chance'
import {drawResult} from './flip-results'

test.each([
  ['', {coin: expect.any(Boolean)}],
  ['1', {number: '1'}],
  ['7..7', {number: '7'}],
  ['tea, coffee', {shuffle: expect.arrayContaining(['coffee', 'tea'])}],
  ['cards', {deck: expect.arrayContaining([0, 51])}],
  [
    'cards 30 ann, ben',
    {
      hands: [
        {hand: expect.any(Array), target: 'ann'},
        {hand: null, target: 'ben'},
      ],
    },
  ],
])('/flip %s', (wish, result) => {
  expect(drawResult(wish, chanceOf(wish))).toMatchObject(result)
})
