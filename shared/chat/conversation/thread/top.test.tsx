import {act, fireEvent, render, screen} from '@testing-library/react-native'
import {Provider} from 'react-redux'
import {
  type ChatState,
  type ConversationMeta,
  makeConversationMeta,
  noParticipantInfo,
} from '@/constants/chat'
import {stateWith, storeOf} from '@/constants/chat/testing'
import {StatusCode} from '@/constants/protocol/zarnith1'
import {retentionPolicies} from '@/constants/teams/retention'
import {BigMap} from '@/util/big-map'
import {ConvoIDContext} from '../messages/contexts'
import {SpecialTopMessage} from './special-top-message'

const draw = (key: string, chat2: Partial<ChatState>) => {
  const store = storeOf(stateWith({chat2}))
  render(
    <Provider store={store}>
      <ConvoIDContext value={key}>
        <SpecialTopMessage />
      </ConvoIDContext>
    </Provider>
  )
  return store.dispatch
}
const texts = () => screen.queryAllByText(/./).map(({props}) => [props.children].flat().join(''))

const {policyInherit, policyOneDay: policyDay} = retentionPolicies
const encrypted = 'This conversation is end-to-end encrypted.'
const makeTeam = 'Make it a team? You’ll be able to add and delete members as you wish.'
const own = 'Use this chat to store secure notes such as credit card numbers, passwords, or secret keys.'

test.each<[string, string[], Partial<ConversationMeta>, ReadonlyArray<string>]>([
  ['two people', ['alice', 'bob'], {}, [encrypted]],
  ['a group', ['alice', 'bob', 'carol'], {}, [encrypted, makeTeam]],
  ['a group that forgets', ['alice', 'bob', 'carol'], {retentionPolicy: policyDay}, [makeTeam]],
  ['the user alone', ['alice'], {}, [own]],
  [
    'the greeting bot',
    ['alice', 'wavebot'],
    {},
    ["Hi, I'm Wave Bot. You can play puzzles with me or ask for help."],
  ],
  ['a team', ['alice'], {retentionPolicy: policyInherit, teamType: 'big'}, [encrypted]],
  [
    'a team that forgets',
    ['alice'],
    {retentionPolicy: policyInherit, teamRetentionPolicy: policyDay, teamType: 'big'},
    [],
  ],
])('the thread of %s begins with its cards', (_, all, meta, cards) => {
  draw('ab', {
    metaMap: new BigMap([['ab', {...makeConversationMeta(), ...meta}]]),
    moreToLoadMap: new Map([['ab', false]]),
    participantMap: new BigMap([['ab', {...noParticipantInfo, all}]]),
  })
  const known = [encrypted, makeTeam, own]
  expect(texts().filter(text => known.includes(text) || cards.includes(text))).toEqual(cards)
})

test('older messages are missed only after a while', () => {
  jest.useFakeTimers()
  draw('ab', {messageOrdinals: new Map([['ab', [7]]])})
  expect(texts()).toEqual([])
  act(() => jest.advanceTimersByTime(3000))
  expect(texts()).toContain('Digging ancient messages...')
})

const blocked = {code: StatusCode.scteamcontactsettingsblock, message: 'blocked'}

test.each([
  ['nothing known', null, ['Okay']],
  [
    'another error',
    {...blocked, allowedUsers: [], code: 1, disallowedUsers: []},
    ['There was an error creating the conversation.', 'blocked', 'Okay'],
  ],
  [
    'one person who refuses',
    {...blocked, allowedUsers: [], disallowedUsers: ['bob']},
    [
      'You cannot start a conversation with @bob.',
      expect.stringMatching(/^@bob's contact restrictions/),
      'Okay',
    ],
  ],
  [
    'two of three',
    {...blocked, allowedUsers: ['dave'], disallowedUsers: ['bob', 'carol']},
    [
      'The following people cannot be added to the conversation:',
      'bob',
      'carol',
      expect.stringMatching(/^Their contact/),
      'Create without them',
      'Cancel',
    ],
  ],
])('a conversation that could not be made says why: %s', (_, createConversationError, expected) => {
  const dispatch = draw('PENDING-ERROR', {createConversationError})
  expect(texts().filter(text => text.length > 1)).toEqual(expected)
  if (createConversationError?.allowedUsers.length) {
    fireEvent.press(screen.getByText('Create without them'))
    expect(dispatch).toHaveBeenCalledWith({
      payload: {participants: ['dave']},
      type: 'chat2:createConversation',
    })
  }
})
