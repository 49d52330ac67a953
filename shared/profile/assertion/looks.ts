/*
 * Translates the colour and state of a proof into theme colours, icons and a word, and shortens
 * key fingerprints for display. The tables are typed as full records, so a new colour or state
 * won't compile without an entry. A PGP value ending in `0123456789abcdef` is shown as `0123 4567
 * 89AB CDEF`: the lookahead puts no space after the last four.
 */
import type {IconType} from '@/common-adapters/icon/catalogue'
import type {AssertionColor, AssertionState, TrackerAssertion} from '@/constants/tracker'
import type {ColorName} from '@/styles'

/**
 * Shared by orange, red and yellow, which therefore look the same on screen.
 */
const alarming = {icon: 'red', text: 'redDarkOrRed'} as const

export const assertionColors: Record<AssertionColor, {icon: ColorName; text: ColorName}> = {
  black: {icon: 'black', text: 'black'},
  blue: {icon: 'blue', text: 'blueDarkOrBlueLight'},
  gray: {icon: 'black_50', text: 'black_50'},
  green: {icon: 'green', text: 'greenDark'},
  orange: alarming,
  red: alarming,
  yellow: alarming,
}

/**
 * Errors, revoked proofs and warnings share this look; the row sets a revoked one apart by
 * striking it through.
 */
const broken = {decoration: 'icon-proof-broken', icon: 'iconfont-proof-broken', word: 'broken'} as const

export const assertionStates: Record<AssertionState, {decoration: IconType; icon: IconType; word: string}> = {
  checking: {decoration: 'icon-proof-pending', icon: 'iconfont-proof-pending', word: 'pending'},
  error: broken,
  revoked: broken,
  suggestion: {decoration: 'icon-proof-unfinished', icon: 'iconfont-proof-placeholder', word: 'not made yet'},
  valid: {decoration: 'icon-proof-success', icon: 'iconfont-proof-good', word: 'verified'},
  warning: broken,
}

/** A key is known by the end of its fingerprint. */
export const displayValue = ({state, type, value}: TrackerAssertion) =>
  type === 'pgp' && state !== 'suggestion'
    ? value
        .slice(-16)
        .toUpperCase()
        .replace(/.{4}(?=.)/g, '$& ')
    : value
