/*
 * Drives the service through its calls, with handlers standing in for the client's prompts, and
 * checks the state that is left in its world. The tests cover proofs of websites and accounts, the
 * form of e-mail addresses, and what a reset takes from an account until a team lets it back in.
 * Each test creates its own service.
 */
import {ResetPromptResponse, TeamMemberStatus} from '@/constants/protocol/zarnith1/enums'
import {between} from './chat/conversations'
import {proofsOf} from './profile/state'
import {createService} from './service'
import {teamNamed} from './teams/state'
import {connect} from './testing'

test('a second website stands beside the first, and an address is told from a domain', async () => {
  const service = createService()
  // The website's prompt gets the full address first and then the bare domain; the last answer is
  // for GitHub.
  const typed = ['https://maps.example/', 'maps.example', 'amarlowe']
  const {call, told} = connect(service, {
    'zarnith.1.proveUi.checking': () => undefined,
    'zarnith.1.proveUi.continueChecking': () => true,
    'zarnith.1.proveUi.outputInstructions': () => null,
    'zarnith.1.proveUi.promptUsername': () => typed.shift() ?? '',
  })
  for (const site of ['web', 'github'])
    await call('zarnith.1.prove.startProof', {
      auto: false,
      force: true,
      promptPosted: false,
      service: site,
      username: '',
    })
  // The second prompt carries the reason why the first answer was turned down.
  expect(told('zarnith.1.proveUi.promptUsername')[1]?.prevError?.desc).toContain('domain alone')
  const alice = service.world.users.get('alice')
  const proofs = alice ? proofsOf(service.world, alice).map(({type, value}) => `${type} ${value}`) : []
  // The first website was there before the test, and the new one must not replace it.
  expect(proofs.slice(0, 3)).toEqual(['https marlowe.example', 'https maps.example', 'github amarlowe'])
})

// In turn: a character that isn't allowed, a domain without a dot, and two @ signs.
test.each(['a;b@post.example', 'a@post', 'a@b@post.example'])('%s is no e-mail address', async email => {
  await expect(
    createService().act('alice', 'zarnith.1.emails.addEmail', {email, visibility: 0})
  ).rejects.toThrow('format')
})

test('a reset account loses its own files, and is locked out of chats and teams until let in', async () => {
  const service = createService({world: 'signed-out'})
  const {world} = service
  // The end time has come by the time of the call, so no waiting is left.
  world.devices.resets.set('alice', {endTime: Date.now()})
  await connect(service, {
    'zarnith.1.loginUi.promptResetAccount': () => ResetPromptResponse.confirmReset,
  }).call('zarnith.1.account.enterResetPipeline', {
    interactive: true,
    passphrase: 'zarnith-dev',
    usernameOrEmail: 'alice',
  })
  const lantern = teamNamed(world, 'lantern')
  const teamsOfAlice = () =>
    service.act('alice', 'zarnith.1.teams.teamListUnverified', {
      includeImplicitTeams: false,
      userAssertion: 'alice',
    })
  expect(await teamsOfAlice()).toEqual({teams: []})
  expect([...world.fs.tlfs.keys()]).not.toContain('/zarnith/private/alice')
  expect([...world.git.repos].map(({owner}) => owner)).not.toContain('alice')
  // The chat with bob remains, but lists alice as reset.
  expect(between(world, ['alice', 'bob'])?.reset).toEqual(new Set(['alice']))
  // To the other members alice is still in the team, with the status of a reset account, although
  // her own list is empty.
  expect(await service.act('bob', 'zarnith.1.teams.teamGetMembersByID', {id: lantern?.id})).toContainEqual(
    expect.objectContaining({status: TeamMemberStatus.reset, username: 'alice'})
  )
  // Another member has to let her in before the team is back in her list.
  await service.act('priya', 'zarnith.1.teams.teamReAddMemberAfterReset', {
    id: lantern?.id,
    username: 'alice',
  })
  expect(await teamsOfAlice()).toMatchObject({
    teams: expect.arrayContaining([expect.objectContaining({fqName: 'lantern'})]),
  })
})
