/*
 * Builds the icons for computers, phones and paper keys. Each kind of device is combined with ten
 * backgrounds and with no mark, a revoke mark or a success mark, and the finished list becomes a
 * record by name.
 */
import {type Colour, type Drawing, flat, inLight, thing} from '../art'
import {circle} from '../shapes'
import {icon, type Mark, mark, marked, one} from './parts'

const kinds = {computer: 'laptop', phone: 'device-mobile'}

/** Ten backgrounds that can be told apart at 32 points: five colours, plain and with a moon. */
const backgrounds: ReadonlyArray<readonly [Colour, Colour?]> = [
  ['blue'],
  ['mint'],
  ['lilac'],
  ['pink'],
  ['lemon'],
  ['azure', 'lemon'],
  ['green', 'lemon'],
  ['purple', 'lemon'],
  ['red', 'lemon'],
  ['orange', 'lemon'],
]

/**
 * Background, moon and device are wrapped in inLight; the mark is not, so it still follows the
 * theme.
 */
const beforeBackground = (name: string, [back, moon]: readonly [Colour, Colour?], kind?: Mark) =>
  icon(
    inLight(flat(circle(32, 32, 31), back)),
    ...(moon ? [inLight(flat(circle(50, 14, 8), moon))] : []),
    inLight(thing(name, 6, 7, 52, 'white')),
    ...(kind ? [mark(kind)] : [])
  )

/**
 * Gives 33 names for each kind: three plain ones and three for each of ten backgrounds. Numbers
 * start at 1, so reordering the backgrounds changes which colours a name stands for.
 */
const devices = Object.entries(kinds).flatMap(
  ([kind, name]): Array<[string, Drawing]> => [
    [kind, one(name)],
    [`${kind}-revoke`, marked(name, 'blue', 'revoke')],
    [`${kind}-success`, marked(name, 'blue', 'success')],
    ...backgrounds.flatMap(
      (background, index): Array<[string, Drawing]> => [
        [`${kind}-background-${index + 1}`, beforeBackground(name, background)],
        [`${kind}-revoke-background-${index + 1}`, beforeBackground(name, background, 'revoke')],
        [`${kind}-success-background-${index + 1}`, beforeBackground(name, background, 'success')],
      ]
    ),
  ]
)

/**
 * The key covers the lower right corner, which is why the revoke mark goes to the upper right.
 */
const paperKey = [thing('file', -4, -3, 64, 'blue'), thing('key', 20, 20, 42, 'amber', {body: 'open'})]

export const deviceIcons: Record<string, Drawing> = {
  ...Object.fromEntries(devices),
  dns: one('hard-drives'),
  'onboarding-paper-key': icon(...paperKey),
  'paper-key': icon(...paperKey),
  'paper-key-revoke': icon(...paperKey, mark('revoke', 50, 15)),
}
