import {readdirSync, readFileSync} from 'node:fs'
import {join} from 'node:path'
import {engineGenAction} from '@/constants/actions/engine-gen'
import {isIncomingMethod} from '@/constants/protocol/incoming-methods'

/** The words in quotes in the code of these folders, without their tests. */
const quotedIn = (...folders: ReadonlyArray<string>) =>
  new Set(
    folders
      .flatMap(folder =>
        readdirSync(folder, {encoding: 'utf8', recursive: true}).map(file => join(folder, file))
      )
      .filter(file => file.endsWith('.ts') && !/(\.test|testing)\.ts$/.test(file))
      .flatMap(file => readFileSync(file, 'utf8').match(/(?<=')[\w.:-]+(?=')/g) ?? [])
  )

// The engine answers what nobody takes, so a lost listener shows in no type and no error.
test('whatever the service sends, or has records for, is taken by a reducer, a listener or a long call', () => {
  const sent = [...quotedIn('service', 'shared/constants/protocol/calls')].filter(isIncomingMethod)
  const taken = quotedIn('shared/actions', 'shared/reducers')
  expect(sent).toContain('chat.1.NotifyChat.newChatActivity')
  expect(sent.filter(method => !taken.has(method) && !taken.has(engineGenAction(method, {}).type))).toEqual(
    []
  )
})
