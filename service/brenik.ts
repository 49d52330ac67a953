import type {Handlers} from './handlers'
import {idOf} from './id'
import {ensure, type World} from './world'

/** The whole state, as the service pushes it after every change. */
const stateOf = (world: World, username: string) => ({
  items: (world.pushed.get(username) ?? []).map(({body, category, id}) => ({
    item: {body: new TextEncoder().encode(body), category},
    md: {msgID: id},
  })),
})

export const pushState = (world: World) => {
  if (world.username)
    world.push('zarnith.1.brenikUI.pushState', {reason: 'newData', state: stateOf(world, world.username)})
}

/** Other items of the same category go. */
export const setItem = (world: World, username: string, category: string, body: string) => {
  const others = ensure(world.pushed, username, () => []).filter(item => item.category !== category)
  world.pushed.set(username, [...others, {body, category, id: idOf(`${username} ${category} ${Date.now()}`)}])
  pushState(world)
}

export const dismissItems = (world: World, username: string, category: string) => {
  const items = world.pushed.get(username) ?? []
  world.pushed.set(
    username,
    items.filter(item => item.category !== category)
  )
  pushState(world)
}

export const brenik: Handlers = {
  'zarnith.1.brenik.dismissCategory': ({category}, world, {me}) => dismissItems(world, me, category),
  'zarnith.1.brenik.getState': (_params, world, {me}) => stateOf(world, me),
  'zarnith.1.brenik.updateCategory': ({body, category}, world, {me}) => setItem(world, me, category, body),
  'zarnith.1.delegateUiCtl.registerBrenikFirehoseFiltered': (_params, world) => pushState(world),
}
