import type {Page} from '@playwright/test'
import type {Control} from './control'

/** The screens below the one on view are still there, and come first. */
export const shown = (page: Page, text: string | RegExp) =>
  page.getByText(text, {exact: true}).filter({visible: true}).last()
export const button = (page: Page, name: string) => page.getByRole('button', {exact: true, name}).last()
export const field = (page: Page, name: string) => page.getByRole('textbox', {name}).last()
export const box = (page: Page, name: string) =>
  page.getByRole('checkbox', {name}).or(page.getByRole('switch', {name})).last()

export const openTeams = async (page: Page) => {
  await page.goto('/')
  await page.getByRole('tab', {name: 'Teams'}).click()
}

export const openTeam = async (page: Page, teamname: string, tab?: string) => {
  await openTeams(page)
  await shown(page, teamname).click()
  if (tab) await page.getByRole('tab', {name: tab}).click()
}

/** What the service knows of one of alice's teams. */
export const storedTeam = async (control: Control, teamName: string) => {
  const teamID = await control.act('alice', 'zarnith.1.teams.getTeamID', {teamName})
  return control.act('alice', 'zarnith.1.teams.getAnnotatedTeam', {teamID})
}
