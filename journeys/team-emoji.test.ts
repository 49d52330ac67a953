/*
 * Drives the emoji tab of a team in the browser while `control` makes the service fail or lose its
 * answers. Both tests open the team lantern, send a change, meet a failure, try again, and then
 * look for the result on the page. `choose` hands a picture to the page, and `cutOff` leaves the
 * page unsure whether its call was carried out.
 */
import type {Page} from '@playwright/test'
import type {Method} from '@/constants/protocol/wire'
import {readPicture} from '../service/seed/files'
import type {Control} from './control'
import {send} from './conversations'
import {button, field, menuItem, shown} from './finders'
import {expect, test} from './fixture'
import {openTeam} from './teams'

/** Loses the connection once the service has carried out the call, whose answer never comes. */
const cutOff = async (control: Control, method: Method, ask: () => Promise<void>) => {
  // The hold has to stand before `ask` runs, or the answer could reach the page before the
  // connection is dropped.
  await control.hold(method)
  const count = async () => (await control.calls(method)).length
  // Earlier calls of the same method count too, so the wait is for more than this number. In the
  // first test two tries have gone before.
  const before = await count()
  await ask()
  await expect.poll(count).toBeGreaterThan(before)
  await control.drop()
  // Lifts the hold, so that a later try of the same method gets its answer.
  await control.allow(method)
}

const choose = async (page: Page, buttonName: string, name: string) => {
  // The wait begins before the click and is awaited after it: awaiting it here would block the
  // click that opens the chooser.
  const chooser = page.waitForEvent('filechooser')
  await button(page, buttonName).click()
  await (await chooser).setFiles({
    buffer: Buffer.from(readPicture(name).content),
    mimeType: 'image/png',
    name,
  })
}

test('emoji are added as the service takes them, and can be used in a message', async ({control, page}) => {
  await openTeam(page, 'lantern', 'Emoji')
  await button(page, 'Add emoji').click()
  await expect(shown(page, 'Maximum 256KB per image.')).toBeVisible()
  await choose(page, 'Choose Images', 'harbour.png')
  // The space doesn't survive: the message further down uses the emoji as `:jubilee:`.
  await field(page, 'alias').fill('jubi lee')
  await choose(page, 'Add an image', 'ferry-map.png')
  await expect(shown(page, 'Choose aliases for these emoji:')).toBeVisible()
  await control.fail({code: 'scgeneric', desc: 'Busy', method: 'chat.1.local.addEmojis'})
  await button(page, 'Add emoji').click()
  await expect(shown(page, /Busy/)).toBeVisible()
  await button(page, 'Add emoji').click()
  // One of the two pictures got through under its alias. The one left over is given a new alias
  // and sent again.
  await expect(shown(page, 'Failed to add 1 emoji.')).toBeVisible()
  await field(page, 'alias').fill('ferrymap')
  await cutOff(control, 'chat.1.local.addEmojis', () => button(page, 'Add emoji').click())
  await expect(shown(page, /may have worked all the same/)).toBeVisible()
  // Nothing is sent again after the lost answer. That `:ferrymap:` is listed after Cancel shows
  // that the service had added it.
  await button(page, 'Cancel').click()
  await expect(shown(page, ':ferrymap:')).toBeVisible()
  await button(page, 'Chat').click()
  await page.getByPlaceholder(/^(Message|Write)/).fill('At last :jubilee: ')
  await send(page)
  await expect(page.locator('img[src*="alias=jubilee"]').filter({visible: true})).toHaveCount(1)
})

test('an emoji gets an alias, which is deleted at the second try', async ({control, page}) => {
  // Set before the page opens, because the call belongs to loading the tab.
  await control.fail({code: 'scgeneric', method: 'chat.1.local.findGeneralConvFromTeamID'})
  await openTeam(page, 'lantern', 'Emoji')
  await expect(shown(page, 'Retry')).toBeVisible()
  await shown(page, 'Retry').click()
  await button(page, 'Add alias').click()
  await expect(button(page, 'Add an alias')).toBeDisabled()
  await button(page, 'Choose emoji').click()
  await field(page, 'Search').fill('gull')
  await button(page, ':gull:').click()
  // Whether the service has refused it or not, the answer is lost: the emoji of that name is an older one.
  await cutOff(control, 'chat.1.local.addEmojiAlias', () => button(page, 'Add an alias').click())
  await expect(shown(page, /connection/i)).toBeVisible()
  await button(page, 'Add an alias').click()
  await expect(shown(page, 'This alias is taken.')).toBeVisible()
  await field(page, 'alias').fill('bird')
  await field(page, 'alias').press('Enter')
  await expect(shown(page, ':bird:')).toBeVisible()
  // A failure without `times` hits one call, so the same menu item works the second time.
  await control.fail({code: 'scgeneric', desc: 'Busy', method: 'chat.1.local.removeEmoji'})
  await button(page, 'More actions').click()
  await menuItem(page, 'Delete alias').click()
  await expect(shown(page, /Busy/)).toBeVisible()
  await button(page, 'More actions').click()
  await menuItem(page, 'Delete alias').click()
  await expect(page.getByText(':bird:')).toHaveCount(0)
})
