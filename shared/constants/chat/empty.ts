import {freeze} from 'immer'

/**
 * Thousands of records have nothing in most of their collections, so they share these. They are frozen:
 * only a reducer's working copy, which copies them first, may be filled.
 */
export const emptyMap = freeze(new Map<never, never>())
export const emptySet = freeze(new Set<never>())
export const emptyList: never[] = freeze([])
