/*
 * Tests a ring buffer by itself, then the shared logger over an engine whose service runs in the
 * same process. The ring tests read entries back as text, to see which ones stay and how values
 * are worded. The upload test follows log lines from the rings through a dump to the calls that
 * the service receives, with a refused upload on the way. Fake timers fix the clock, so time
 * stamps and the periodic upload can be foreseen.
 */
import {makeEngine} from '.'
import {RPCError} from './errors'
import {type CallFrame, decodeFrame, encodeFrame} from './frames'
import {inProcess} from './in-process'
import logger from './logger'
import {RingLogger} from './ring-logger'

beforeEach(() => {
  jest.useFakeTimers({now: Date.UTC(2024, 0, 31, 9, 15)})
})

const texts = (ring: RingLogger) => ring.dump().map(([, , text]) => text)

test('a ring keeps its newest entries, and forgets those that are named', () => {
  const ring = new RingLogger('Test', 3)
  for (const value of [1, 2, 3, 4, 5]) ring.log(value)
  // With room for 3, the 4 and 5 overwrite the 1 and 2, so the array holds 4, 5, 3 and the dump
  // starts at its third slot.
  expect(texts(ring)).toEqual(['3', '4', '5'])
  const [first] = ring.dump()
  ring.log(6)
  // The 6 has just replaced the 3, so naming the 3 must do no harm, while the 5 is taken out of
  // the middle.
  ring.forget(new Set(first ? [first, ...ring.dump().slice(1, 2)] : []))
  expect(texts(ring)).toEqual(['4', '6'])
  for (const value of [7, 8]) ring.log(value)
  expect(texts(ring)).toEqual(['6', '7', '8'])
})

/**
 * A fixed stack keeps the expected text independent of where the error is made.
 */
const thrownAt = (error: Error) => Object.assign(error, {stack: `${error}\n    at add (team.ts:1:2)`})

test.each([
  [['a', {b: [1]}, undefined], 'a {"b":[1]} undefined'],
  [['two\n  lines'], 'two lines'],
  [
    [
      'No:',
      new RPCError('You can’t write to wanda', 5, [{key: 'usernames', value: 'wanda'}], 'SC', 'a.1.b.c'),
    ],
    'No: SC {"code":5,"method":"a.1.b.c"}',
  ],
  [[thrownAt(new Error('viktor\n is in no team'))], 'Error at add (team.ts:1:2)'],
  [[thrownAt(new Error('Failed', {cause: new RPCError('wanda', 5)}))], 'RPCError {"code":5,"method":""}'],
  [[thrownAt(new TypeError('x is undefined'))], 'TypeError: x is undefined at add (team.ts:1:2)'],
  [
    [{httpSrvInfo: {address: '127.0.0.1:1', token: 'secret'}}],
    '{"httpSrvInfo":{"address":"127.0.0.1:1","token":"…"}}',
  ],
  [[{text: JSON.stringify({httpSrvToken: 'secret'})}], '{"text":"{\\"httpSrvToken\\":\\"…\\"}"}'],
  [['http://127.0.0.1:1/av?name=bob&token=secret&dark=1'], 'http://127.0.0.1:1/av?name=bob&token=…&dark=1'],
])('logs %j as %s', (values, text) => {
  const ring = new RingLogger('Test', 1)
  ring.log(...values)
  expect(texts(ring)).toEqual([text])
})

test('uploads what is new, in the order of time', async () => {
  const calls: Array<CallFrame> = []
  let fails = false
  const engine = makeEngine(
    () => {},
    inProcess(({receive}) => ({
      send: text => {
        const frame = decodeFrame(text)
        if (frame.kind !== 'call') return
        calls.push(frame)
        const error = fails ? {code: 1, desc: 'full'} : undefined
        // Answers before `send` has returned, which works because the engine registers a call
        // before sending it.
        receive(encodeFrame({error, id: frame.id, kind: 'answer'}))
      },
    }))
  )
  engine.listenersAreReady()
  logger.resetPeriodic()
  await logger.dump()
  expect(calls).toEqual([])

  logger.warn('first')
  logger.debug('never')
  // Moves the clock by 1 ms so that the warning sorts first, though its ring is read last. The
  // next two share a time and keep the order of their rings.
  jest.setSystemTime(Date.now() + 1)
  logger.action('second')
  logger.error('third')
  // A failed upload must forget nothing, so the periodic one sends the same content again.
  fails = true
  await expect(logger.dump()).rejects.toThrow('full')
  fails = false
  await jest.advanceTimersByTimeAsync(60_020)
  const content = [
    'Warn,2024-01-31T09:15:00.000Z,first',
    'Action,2024-01-31T09:15:00.001Z,second',
    'Error,2024-01-31T09:15:00.001Z,third',
    '',
  ].join('\n')
  expect(calls.map(({params}) => params)).toEqual([{content}, {content}])

  logger.info('fourth')
  // The timer fires once per `resetPeriodic`, so ten more minutes bring no third call.
  await jest.advanceTimersByTimeAsync(600_000)
  expect(calls).toHaveLength(2)
  await logger.dump()
  expect(calls.at(-1)?.params).toEqual({content: expect.stringMatching(/^Info,[^,]+,fourth\n$/)})
})
