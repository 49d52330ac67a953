import {openClient, wait, watchActions} from '@/app/testing'
import {createOsNetworkStatusChanged} from '@/constants/actions/config'
import {Reachable} from '@/constants/protocol/zarnith1'

beforeEach(() => {
  jest.useFakeTimers()
})

test('what the service keeps for the user reaches the areas, less what cannot be read', async () => {
  const {service, store} = await openClient()
  const modes = () => store.getState().chat2.explodingModes
  await service.act('alice', 'zarnith.1.brenik.updateCategory', {body: '30', category: 'exploding:ab'})
  await wait()
  expect(modes()).toEqual(new Map([['ab', 30]]))

  const item = {body: new TextEncoder().encode('60'), category: 'exploding:cd'}
  const broken = [{}, {item}, {md: {msgID: 'a'}}, JSON.parse('{"item": {}, "md": {}}')]
  const items = [...broken, {item, md: {msgID: 'b'}}]
  service.world.push('zarnith.1.brenikUI.pushState', {reason: 'newData', state: {items}})
  await wait()
  expect(modes()).toEqual(new Map([['cd', 60]]))
})

test('whether the service reaches its servers is asked anew for each change of the network', async () => {
  const {callsOf, service, store} = await openClient()
  const checks = () => callsOf('zarnith.1.reachability.checkReachability').length
  const before = checks()
  for (const online of [false, false, true]) {
    store.dispatch(createOsNetworkStatusChanged({online, type: online ? 'wifi' : 'none'}))
    await wait()
  }
  expect(checks()).toBe(before + 2)

  const seen = watchActions('brenik:updateReachable')
  service.world.push('zarnith.1.reachability.reachabilityChanged', {reachability: {reachable: Reachable.no}})
  await wait()
  expect(seen).toHaveLength(1)
})
