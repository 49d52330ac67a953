/*
 * Joins the handlers for checks, the own profile, proving and vouches into one table and adds two
 * of its own. One lists the sites where the caller has proved nothing yet; the other describes
 * somebody named by an assertion who may have no account here.
 */
import {Identify3RowColor} from '@/constants/protocol/zarnith1/enums'
import {joinUnique} from '@/util/join-unique'
import type {Handlers} from '../handlers'
import {resolve} from '../team-building/assertions'
import {strangers} from '../team-building/strangers'
import {checks, userOf} from './checks'
import {ownProfile} from './own-profile'
import {proving} from './proving'
import {iconsOf, sites} from './sites'
import {proofsOf} from './state'
import {vouches} from './vouches'

const aboveFold = 3

export const profile = joinUnique<Handlers>(checks, ownProfile, proving, vouches, {
  'zarnith.1.user.proofSuggestions': (_params, world, {me}) => {
    const proved = proofsOf(world, userOf(world, me)).map(({type}) => type)
    // The order of sites is kept. A website is stored as https, so proving one leaves web among
    // the suggestions.
    const missing = [...sites].filter(([key, {suggestion}]) => suggestion && !proved.includes(key))
    return {
      suggestions: missing.map(([key, {name, postsItself, subtext = '', suggestion = ''}], index) => {
        const icons = iconsOf(world, key)
        // index counts only what is missing: with twitter proved, github, reddit and hackernews
        // have 0 to 2 and stay above the fold.
        return {
          belowFold: index >= aboveFold,
          key,
          metas: postsItself ? [{color: Identify3RowColor.blue, label: 'new'}] : [],
          pickerIcon: icons.siteIconFull,
          pickerIconDarkmode: icons.siteIconFullDarkmode,
          pickerSubtext: subtext,
          pickerText: name,
          profileIcon: icons.siteIcon,
          profileIconDarkmode: icons.siteIconDarkmode,
          profileText: suggestion,
        }
      }),
    }
  },
  'zarnith.1.userSearch.getNonUserDetails': ({assertion}, world) => {
    // hlund@github gives hlund and github; brackets around the name are dropped. Without a match
    // both are empty, and isNonUser comes out false.
    const [, name = '', assertionKey = ''] = /^\[?(.+?)\]?@([a-z]+)$/.exec(assertion) ?? []
    const stranger = strangers.find(
      ({serviceName, username}) => serviceName === assertionKey && username === name
    )
    const site = sites.get(assertionKey)
    return {
      ...(site && iconsOf(world, assertionKey)),
      assertionKey,
      assertionValue: name,
      description: site ? `${site.name} user` : assertionKey === 'phone' ? 'Phone contact' : 'E-mail contact',
      isNonUser: !!assertionKey && resolve(world, assertion) === assertion,
      service: stranger && {bio: '', fullName: stranger.fullName, pictureUrl: ''},
    }
  },
})
