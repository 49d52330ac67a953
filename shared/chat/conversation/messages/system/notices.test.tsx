/*
 * Checks the sentences that system messages turn into, and where the commit link of a git push
 * leads. Each row of the first table is drawn through SystemRow for alice, and the words on the
 * screen are compared with the expected lines in full, so an extra link or a lost sentence fails
 * the row. The second table presses a commit's short hash and compares what was dispatched. Both
 * go through drawWith, which builds a fresh store for each row.
 */
import {fireEvent, screen} from '@testing-library/react-native'
import {
  type Message,
  makeMessageSetChannelname,
  makeMessageSystemAddedToTeam,
  makeMessageSystemChangeRetention,
  makeMessageSystemCreateTeam,
  makeMessageSystemGitPush,
  makeMessageSystemJoined,
  makeMessageSystemSBSResolved,
  makeMessageSystemUsersAddedToConversation,
} from '@/constants/chat'
import {makeActionForOpenPathInFilesTab} from '@/constants/fs/open-path'
import {ConversationMembersType, RetentionPolicyType} from '@/constants/protocol/chat1/enums'
import type {TeamRoleType} from '@/constants/teams/roles'
import {drawWith, lines} from '../testing'
import {SystemRow} from '.'

const added = makeMessageSystemAddedToTeam
/**
 * The usernames are those who were added. The message keeps their order, yet the notice puts "you"
 * first: bob, alice reads "added you and bob".
 */
const toChannel = (...usernames: string[]) => makeMessageSystemUsersAddedToConversation({usernames})
const resolved = makeMessageSystemSBSResolved
/**
 * Without isTeam in the message, a team's membersType makes the retention notice speak of a
 * "channel".
 */
const inTeam = {membersType: ConversationMembersType.team, user: 'bob'}

/**
 * A message, alice's role, then the lines expected. A role puts the conversation in the team
 * cooks, channel soups; undefined leaves it outside a team. Deeds of others start with the verb,
 * because the name stands above the notice and SystemRow doesn't draw it. A row with no lines
 * after the role, such as the rename to general, expects no words at all.
 */
const notices: Array<[Message, TeamRoleType | undefined, ...string[]]> = [
  [makeMessageSystemJoined({author: 'bob'}), 'writer', 'bob joined #soups.'],
  [
    makeMessageSystemJoined({joiners: ['bob', 'carol'], leavers: ['dave', 'erin', 'jun']}),
    'writer',
    'bob and 1 other joined #soups.',
    'dave and 2 others left #soups.',
  ],
  [
    added({addee: 'alice', adder: 'alice', role: 'admin'}),
    'admin',
    'You added yourself to cooks as an admin.',
    'Manage phone and computer notifications',
  ],
  [
    added({addee: 'carol', adder: 'bob', role: 'writer'}),
    'writer',
    'added carol to the team. See all members',
  ],
  [
    added({addee: 'pollbot', adder: 'alice', role: 'restrictedbot'}),
    undefined,
    'You added pollbot as a restricted bot. View bot settings',
  ],
  [toChannel('alice'), 'writer', 'added you to #soups.'],
  [toChannel('bob', 'alice'), 'writer', 'added you and bob to #soups.'],
  [toChannel('bob', 'alice', 'carol'), 'writer', 'added you, bob and 1 other to #soups.'],
  [
    resolved({assertionService: 'hackernews', assertionUsername: 'b0b', author: 'alice', prover: 'bob'}),
    undefined,
    'can read this chat now because they proved they are b0b on Hacker News.',
  ],
  [
    resolved({assertionUsername: 'ali', author: 'alice', prover: 'alice'}),
    undefined,
    'You can read this chat now because you proved you are ali.',
  ],
  [
    resolved({assertionUsername: 'private', author: 'bob', prover: 'carol'}),
    'writer',
    'carol joined #soups.',
  ],
  [makeMessageSystemCreateTeam({creator: 'bob'}), 'writer', 'created the team cooks.'],
  [makeMessageSetChannelname({newChannelname: 'general'}), 'writer'],
  [
    makeMessageSystemChangeRetention({
      ...inTeam,
      isInherit: true,
      policy: {typ: RetentionPolicyType.inherit},
    }),
    'writer',
    'changed the channel retention policy to inherit from the team policy.',
  ],
  [
    makeMessageSystemChangeRetention({
      policy: {ephemeral: {age: 30}, typ: RetentionPolicyType.ephemeral},
      user: 'alice',
    }),
    undefined,
    'You changed the conversation retention policy. Messages will explode after 30 seconds by default.',
    'Retention settings',
  ],
  [
    makeMessageSystemGitPush({refs: [{commits: null, refName: 'refs/tags/v1'}], repo: 'menu'}),
    'writer',
    'pushed 0 commits to menu/refs/tags/v1:',
  ],
]

// The tuples become objects so that the title can name $expected, and so that the strings after
// the role are gathered into one array.
test.each(notices.map(([message, role, ...expected]) => ({expected, message, role})))(
  'a notice reads $expected',
  ({expected, message, role}) => {
    drawWith(message, <SystemRow ordinal={1} />, {role})
    // Order counts as well as wording: a link under a sentence is a line of its own and has to
    // come after it.
    expect(lines()).toEqual(expected)
  }
)

// Team, repository, commit hash, and the path that a press should open. Undefined means that the
// press dispatches nothing, as with a repository named ".." or a hash with slashes in it.
test.each([
  [
    'cooks',
    'menu',
    '0123456789ab',
    '/zarnith/team/cooks/.znfs_autogit/menu/.znfs_autogit_commit_0123456789ab',
  ],
  ['cooks', '..', '0123456789ab', undefined],
  ['../private', 'menu', '0123456789ab', undefined],
  ['cooks', 'menu', '01234567/../..', undefined],
])('the commit of %s, %s, %s', (team, repo, commitHash, path) => {
  const refs = [{commits: [{commitHash, message: 'More salt'}], refName: 'refs/heads/main'}]
  const dispatch = drawWith(makeMessageSystemGitPush({refs, repo, team}), <SystemRow ordinal={1} />)
  // The link shows the first eight characters of the hash, so 0123456789ab and 01234567/../.. are
  // both found under the same words.
  fireEvent.press(screen.getByText('01234567'))
  // Flattening the calls gives a list of the dispatched actions. One press must give exactly one
  // action, or an empty list where there is no path.
  expect(dispatch.mock.calls.flat()).toEqual(path ? [makeActionForOpenPathInFilesTab(path)] : [])
})
