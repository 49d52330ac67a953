/*
 * Brings the settings that the service stores into the store, and writes one of them back.
 * Exploding modes and block buttons come with each push, which is taken as the full set: what it
 * lacks is removed. The number of small rows is read when the bootstrap status is loaded and
 * written when the user changes it.
 */
import {createSetInboxNumSmallRows, createUpdateBlockButtons} from '@/constants/actions/chat'
import {bodyToJSON} from '@/constants/brenik'
import {blockButtonsBrenikPrefix, explodingModeBrenikKeyPrefix} from '@/constants/chat'
import type {BrenikEntry} from '@/constants/protocol/calls/brenik'
import {configGuiGetValueRpcPromise, configGuiSetValueRpcPromise} from '@/constants/protocol/zarnith1'
import logger from '@/engine/logger'
import {listenAction} from '@/util/listener'
import {neverThrowPromiseFunc} from '@/util/promises'
import {takeExplodingModes} from './exploding-mode'
import {initStaticConfig} from './load-static'

/** The items of one kind, each with what its category names after the prefix. */
const itemsOf = (state: ReadonlyArray<BrenikEntry>, prefix: string) =>
  state
    .filter(({item}) => item.category.startsWith(prefix))
    .map(({item: {body, category}}) => ({body, name: category.slice(prefix.length)}))

/**
 * Gives a list of one pair or none, for flatMap. '30' becomes [name, 30]; parsing stops at the
 * first character that is no digit, so '30s' would also give 30.
 */
const readMode = ({body, name}: {body: Uint8Array; name: string}) => {
  const text = new TextDecoder().decode(body)
  const seconds = Number.parseInt(text, 10)
  if (!Number.isNaN(seconds)) return [[name, seconds] as const]
  logger.warn(`Got dirty exploding mode ${text} for ${name}`)
  return []
}

/**
 * Undefined means that the item is unreadable and brings no buttons. An object whose adder is
 * absent or not a string still brings them, only without a name.
 */
const readAdder = (body: Uint8Array) => {
  const value = bodyToJSON(body)
  if (typeof value !== 'object' || value === null) return undefined
  return {adder: 'adder' in value && typeof value.adder === 'string' ? value.adder : undefined}
}

const smallRows = 'ui.inboxSmallRows'

/** What the service keeps of chat for all of the user's devices. */
export const initStoredSettings = () => {
  initStaticConfig()

  listenAction('brenik:pushState', ({chat2: {blockButtonsMap}}, {payload: {state}}) => {
    const modes = itemsOf(state, explodingModeBrenikKeyPrefix).flatMap(readMode)
    const offers = itemsOf(state, blockButtonsBrenikPrefix)
    // With buttons known for t1 and a push that holds only t3, this is ['t1'], whose buttons are
    // then put away.
    const gone = [...blockButtonsMap.keys()].filter(teamID => !offers.some(({name}) => name === teamID))
    return [
      takeExplodingModes(modes),
      ...offers.map(({body, name: teamID}) => {
        // Buttons already on show are not read again, so a repeated push dispatches nothing for
        // them.
        const read = !blockButtonsMap.has(teamID) && readAdder(body)
        return read && createUpdateBlockButtons({...read, show: true, teamID})
      }),
      ...gone.map(teamID => createUpdateBlockButtons({show: false, teamID})),
    ]
  })

  listenAction('config:bootstrapStatusLoaded', async () => {
    // A failed read gives no value, so rows is 0 and the number in the store stays.
    const saved = await neverThrowPromiseFunc(() => configGuiGetValueRpcPromise({path: smallRows}))
    const rows = saved?.i ?? 0
    // With ignoreWrite the listener below doesn't send back what was just read.
    return rows > 0 && createSetInboxNumSmallRows({ignoreWrite: true, rows})
  })
  listenAction('chat2:setInboxNumSmallRows', async ({chat2}, {payload: {ignoreWrite}}) => {
    if (ignoreWrite) return
    // Taken from the state, which already holds the number that the action has set.
    const value = {i: chat2.inboxNumSmallRows, isNull: false}
    // A failed write is not told; the number then holds for this run only.
    await neverThrowPromiseFunc(() => configGuiSetValueRpcPromise({path: smallRows, value}))
  })
}
