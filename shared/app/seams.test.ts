/*
 * Reads source folders as text and compares the names found there with the lists that the code
 * exports, to see that actions and calls have a partner at the other end. The sets at the top are
 * built once, as the module loads, and the tests filter for names left without a partner. The
 * folder paths are relative, so the tests must run from the folder that holds 'shared' and
 * 'service'.
 */
import {readdirSync, readFileSync} from 'node:fs'
import {join} from 'node:path'
import {engineGenAction} from '@/constants/actions/engine-gen'
import * as chat from '@/constants/protocol/chat1'
import {incomingMethods, isIncomingMethod} from '@/constants/protocol/incoming-methods'
import * as stellar from '@/constants/protocol/stellar1'
import * as zarnith from '@/constants/protocol/zarnith1'
import {navigatingTypes} from '@/router-v2/dispatch-old-action'
import {handlers} from '../../service/areas'

// An action or a call that nobody takes shows in no type, and mostly in no error either.

/** What the pattern finds in the code of these folders, without their tests. */
const foundIn = (pattern: RegExp, ...folders: ReadonlyArray<string>) =>
  new Set(
    folders
      .flatMap(folder =>
        readdirSync(folder, {encoding: 'utf8', recursive: true}).map(file => join(folder, file))
      )
      .filter(file => /(?<!\.test|testing)\.tsx?$/.test(file))
      .flatMap(file => readFileSync(file, 'utf8').match(pattern) ?? [])
  )

/**
 * The lookarounds leave the quotes out of the match. Names in double quotes or templates are not
 * found, while one quoted in a comment counts.
 */
const quoted = /(?<=')[\w.:-]+(?=')/g
const taken = foundIn(quoted, 'shared/actions', 'shared/reducers')
const withRecords = foundIn(quoted, 'shared/constants/protocol/calls')
/**
 * A method may be taken under its own name, or under the type of the action that engineGenAction
 * makes of it.
 */
const isTaken = (method: string) => taken.has(method) || taken.has(engineGenAction(method, {}).type)

test('every action is taken by a reducer, a listener or the navigation, but for those that need nobody', () => {
  const declared = [...foundIn(/(?<=action\(\s*')[\w:-]+/g, 'shared/constants/actions')]
  const navigating = new Set<string>(navigatingTypes)
  expect(declared.filter(type => !taken.has(type) && !navigating.has(type)).sort()).toEqual([
    'brenik:pushOOBM',
    // `spawn` takes it.
    'config:initListenerLoops',
    'route-tree:navigateUpNoop',
    'team-building:labelsSeen',
  ])
})

test('every call that the client makes has records, and the service answers it', () => {
  // The lookbehind skips the line that exports a stub, so declaring one does not count as using
  // it.
  const used = foundIn(/(?<!export const )\b\w+Rpc(Promise|Listener)\b/g, 'shared')
  // Of two stubs with one name, it is the chat's that is used.
  const made = Object.entries({...stellar, ...chat, ...zarnith}).flatMap(([name, stub]) =>
    used.has(name) && 'method' in stub ? stub.method : []
  )
  // Guards the checks below: if the pattern found nothing, their empty lists would pass without
  // testing anything.
  expect(made).toContain('chat.1.local.getThreadNonblock')
  expect(made.filter(method => !withRecords.has(method))).toEqual([])
  expect(made.filter(method => !(method in handlers))).toEqual([])
})

test('whatever the service sends, or has records for, is taken by a reducer, a listener or a long call', () => {
  const sent = [...foundIn(quoted, 'service'), ...withRecords].filter(isIncomingMethod)
  expect(sent).toContain('chat.1.NotifyChat.newChatActivity')
  expect(sent.filter(method => !isTaken(method))).toEqual([])
})

test('whatever the client takes of the service has records', () => {
  expect([...incomingMethods].filter(method => isTaken(method) && !withRecords.has(method))).toEqual([])
})
