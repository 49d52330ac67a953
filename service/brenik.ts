/*
 * Keeps a list of items for each user, such as notices to show on the client, and pushes the
 * signed-in user's whole list after a change. Changes for other users are stored without a push,
 * and are found when those users ask for their state.
 */
import type {Handlers} from './handlers'
import {idOf} from './id'
import {pushBadges} from './notifications'
import {ensure, type World} from './world'

/** The whole state, as the service pushes it after every change. */
const stateOf = (world: World, username: string) => ({
  items: (world.pushed.get(username) ?? []).map(({body, category, id}) => ({
    item: {body: new TextEncoder().encode(body), category},
    md: {msgID: id},
  })),
})

/**
 * With nobody signed in there is no one to tell.
 */
export const pushState = (world: World) => {
  if (world.username)
    world.push('zarnith.1.brenikUI.pushState', {reason: 'newData', state: stateOf(world, world.username)})
}

/** Some items count among the badges. */
const itemsChanged = (world: World) => {
  pushState(world)
  pushBadges(world)
}

export const addItem = (world: World, username: string, category: string, body: string) => {
  const items = ensure(world.pushed, username, () => [])
  // The count sets apart items added one after the other within the same millisecond.
  const id = idOf(`${username} ${category} ${items.length} ${Date.now()}`)
  items.push({body, category, id})
  if (username === world.username) itemsChanged(world)
}

/**
 * Removes all items of the category; a user without items ends up with an empty list.
 */
export const dismissItems = (world: World, username: string, category: string) => {
  const items = world.pushed.get(username) ?? []
  world.pushed.set(
    username,
    items.filter(item => item.category !== category)
  )
  if (username === world.username) itemsChanged(world)
}

/** Other items of the same category go. */
const replaceItems = (world: World, username: string, category: string, body: string) => {
  // The old items must go first, since dismissing afterwards would take the new one too. A
  // signed-in user is sent both states, one after the other.
  dismissItems(world, username, category)
  addItem(world, username, category, body)
}

export const brenik: Handlers = {
  'zarnith.1.brenik.dismissCategory': ({category}, world, {me}) => dismissItems(world, me, category),
  'zarnith.1.brenik.getState': (_params, world, {me}) => stateOf(world, me),
  'zarnith.1.brenik.updateCategory': ({body, category}, world, {me}) =>
    replaceItems(world, me, category, body),
  'zarnith.1.delegateUiCtl.registerBrenikFirehoseFiltered': (_params, world) => pushState(world),
}
