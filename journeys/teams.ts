/*
 * Opens the list of teams or one team, optionally at a given tab, and reads a team's stored state
 * for comparison.
 */
import type {Page} from '@playwright/test'
import type {Control} from './control'
import {openTab, shown} from './finders'

export const openTeams = async (page: Page) => {
  await openTab(page, 'Teams')
}

export const openTeam = async (page: Page, teamname: string, tab?: string) => {
  await openTeams(page)
  await shown(page, teamname).click()
  if (tab) await page.getByRole('tab', {name: tab}).click()
}

/** What the service knows of one of alice's teams. */
export const storedTeam = async (control: Control, teamName: string) => {
  // The annotated team is asked for by ID, so the name has to be looked up first.
  const teamID = await control.act('alice', 'zarnith.1.teams.getTeamID', {teamName})
  return control.act('alice', 'zarnith.1.teams.getAnnotatedTeam', {teamID})
}
