/*
 * Adds a team to a list of names that the service keeps as JSON under one category. The handler
 * reads the stored list, puts the new name into it and writes the whole list back. The set in the
 * store is used for comparison and isn't changed here.
 */
import {bodyToJSON} from '@/constants/brenik'
import type {BrenikEntry} from '@/constants/protocol/calls/brenik'
import {brenikGetStateRpcPromise, brenikUpdateCategoryRpcPromise} from '@/constants/protocol/zarnith1'
import {chosenChannelsBrenikKey} from '@/constants/teams/pushed-state'
import {getTeamID, getTeamNameFromID} from '@/constants/teams/selectors'
import {teamWaitingKey} from '@/constants/teams/waiting-keys'
import logger from '@/engine/logger'
import {listenAction} from '@/util/listener'

/**
 * Content that is no array gives an empty list, and entries that are no strings are dropped: ["a",
 * 3] becomes ["a"].
 */
export const bodyToTeamnames = (body?: Uint8Array): string[] => {
  const names = bodyToJSON(body)
  return Array.isArray(names) ? names.filter((name): name is string => typeof name === 'string') : []
}

/** One list for all of the user's devices holds the teams whose channels the user has looked through. */
export const initChosenChannels = () => {
  listenAction('teams:addTeamWithChosenChannels', async (state, {payload: {teamID}}) => {
    const {teamsWithChosenChannels: known} = state.teams
    const teamname = getTeamNameFromID(state, teamID)
    if (!teamname) {
      logger.warn('No team name in store for teamID:', teamID)
      return
    }
    // The set holds names, not IDs, so the name must be looked up first. A known team costs no
    // call.
    if (known.has(teamname)) return
    const log = `[addTeamWithChosenChannels]:${teamID}`
    let items: ReadonlyArray<BrenikEntry>
    try {
      items = (await brenikGetStateRpcPromise(undefined, teamWaitingKey(teamID))).items ?? []
    } catch (error) {
      // Without the stored list there is nothing to add to, and writing the new name alone would
      // wipe out the others.
      logger.error(`${log} error fetching brenik state:`, error)
      return
    }
    const stored = items.find(({item}) => item.category === chosenChannelsBrenikKey)
    if (!stored?.item.body.length)
      logger.info(`${log} No item in brenik state found, making new item. Total # of items: ${items.length}`)
    const names = bodyToTeamnames(stored?.item.body)
    // Just the sizes count: three known and two stored names end it here, three and three go on.
    if (known.size > names.length) {
      // It hasn't caught up, and would lose what it lacks.
      logger.warn(
        `${log} Existing list longer than list in brenik state, got list with length ${names.length} when we have ${known.size} already. Bailing on update.`
      )
      return
    }
    // The name may be stored already without being known here; the Set keeps it from being written
    // twice.
    const all = [...new Set([...names, teamname])]
    logger.info(`${log} ${stored ? 'Updating' : 'Creating'} teamsWithChosenChannels`)
    await brenikUpdateCategoryRpcPromise(
      {body: JSON.stringify(all), category: chosenChannelsBrenikKey, dtime: {offset: 0, time: 0}},
      all.map(name => teamWaitingKey(getTeamID(state, name)))
    )
  })
}
