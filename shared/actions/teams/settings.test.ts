/*
 * Runs the listeners for publicity, retention and welcome messages against a simulated service, by
 * dispatching actions and reading back the store or the calls that were made. Rules on the service
 * make a named method fail, answer with a given value or answer late. A fake clock decides when a
 * late answer comes.
 */
import {openTeams} from '@/actions/teams/testing'
import {createUpdateTeamRetentionPolicy} from '@/constants/actions/chat'
import {
  createGetTeamRetentionPolicy,
  createLoadWelcomeMessage,
  createSaveTeamRetentionPolicy,
  createSetPublicity,
  createSetWelcomeMessage,
} from '@/constants/actions/teams'
import {RetentionPolicyType} from '@/constants/protocol/chat1'
import {retentionPolicies, retentionPolicyToServiceRetentionPolicy} from '@/constants/teams/retention'
import {getTeamWelcomeMessageByID} from '@/constants/teams/selectors'
import {teamWaitingKey} from '@/constants/teams/waiting-keys'
import {anyErrors, anyWaiting} from '@/constants/waiting'

beforeEach(() => {
  jest.useFakeTimers()
})

test('only the settings that the user has changed are sent', async () => {
  const {callsOf, go, idOf} = await openTeams()
  const teamID = idOf('lantern')
  // The value false is a choice and must be sent, while the settings that are left out must cause
  // no call.
  await go(createSetPublicity({settings: {publicityTeam: false}, teamID}))
  expect(callsOf('zarnith.1.teams.setTeamShowcase')).toMatchObject([{isShowcased: false, teamID}])
  expect(callsOf('zarnith.1.teams.teamSetSettings')).toEqual([])
})

test('how long messages are kept is never guessed', async () => {
  const {go, idOf, service, state, teams} = await openTeams()
  const teamID = idOf('lantern')
  const stored = () => teams().teamIDToRetentionPolicy.get(teamID)
  const load = createGetTeamRetentionPolicy({teamID})
  const error = () => anyErrors(state(), teamWaitingKey(teamID))?.message
  const method = 'chat.1.local.getTeamRetentionLocal'

  // The failure is limited to one call, so the first load meets it and the load after the save
  // goes through, which also clears the error.
  service.rules.fail(method, 'scapinetworkerror', 'offline', 1)
  await go(load)
  expect([stored(), error()]).toEqual([undefined, 'offline'])
  await go(createSaveTeamRetentionPolicy({policy: retentionPolicies.policyOneDay, teamID}), load)
  expect([stored(), error()]).toEqual([retentionPolicies.policyOneDay, undefined])

  // An expire policy without its expire data makes the conversion throw. The policy saved before
  // must survive that, and the waiting count must come back to zero although the error is set by
  // hand.
  service.rules.answers.set(method, {typ: RetentionPolicyType.expire})
  await go(load)
  expect(stored()).toEqual(retentionPolicies.policyOneDay)
  expect(error()).toContain('no expire data')
  expect(anyWaiting(state(), teamWaitingKey(teamID))).toBe(false)

  // Unlike the broken answer above, null converts into a policy, of type retain. The notice with
  // no metas that follows has no team to name and must leave that policy alone.
  service.rules.answers.set(method, null)
  await go(load, createUpdateTeamRetentionPolicy({metas: []}))
  expect(stored()).toMatchObject({title: '', type: 'retain'})
})

test('a change of how long messages are kept is newer than an answer that is still to come', async () => {
  const {go, idOf, service, teams, wait} = await openTeams()
  const teamID = idOf('lantern')
  // The read begins first and its answer is due after 5000 ms. Priya's change is stored before
  // that, so when the answer comes, the policy differs from the one the read began with and the
  // answer is dropped.
  service.rules.hold('chat.1.local.getTeamRetentionLocal', 5000, 1)
  await go(createGetTeamRetentionPolicy({teamID}))
  await service.act('priya', 'chat.1.local.setTeamRetentionLocal', {
    policy: retentionPolicyToServiceRetentionPolicy(retentionPolicies.policyOneDay),
    teamID,
  })
  await wait(6000)
  expect(teams().teamIDToRetentionPolicy.get(teamID)).toEqual(retentionPolicies.policyOneDay)
})

test('a welcome message is read back once it is saved', async () => {
  const {go, idOf, service, state} = await openTeams()
  const teamID = idOf('lantern')
  const save = createSetWelcomeMessage({message: {raw: 'Ahoy', set: true}, teamID})
  // The first save is refused, so no reading back follows and set stays false. The second one
  // passes, and the text can get into the store only through the load that the save returns.
  service.rules.fail('chat.1.local.setWelcomeMessage', 'scgeneric', 'Too long', 1)
  await go(createLoadWelcomeMessage({teamID}), save)
  expect(getTeamWelcomeMessageByID(state(), teamID)?.set).toBe(false)
  await go(save)
  expect(getTeamWelcomeMessageByID(state(), teamID)).toMatchObject({raw: 'Ahoy', set: true})
})
