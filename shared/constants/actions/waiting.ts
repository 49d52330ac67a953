/*
 * Declares the actions that begin, end, batch or clear the waiting under a key; an end can carry
 * the RPC error that it came with.
 */
import type {WaitingKey} from '@/constants/waiting'
import type {RPCError} from '@/engine/errors'
import {action} from '@/util/action'

interface Ended {
  key: WaitingKey
  error?: RPCError
}

export const createIncrementWaiting = action('waiting:incrementWaiting').with<{key: WaitingKey}>()
export const createDecrementWaiting = action('waiting:decrementWaiting').with<Ended>()
/**
 * The type allows an error on an entry with increment true as well, so a reader of the batch has
 * to look at both fields.
 */
export const createBatchChangeWaiting = action('waiting:batchChangeWaiting').with<{
  changes: ReadonlyArray<Ended & {increment: boolean}>
}>()
export const createClearWaiting = action('waiting:clearWaiting').with<{key: WaitingKey}>()
