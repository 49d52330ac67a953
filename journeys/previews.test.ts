/*
 * Plays two conversations with bob: a link whose preview is accepted, folded and removed, and a
 * live location that goes from refused permission to a finished share. Each test opens the
 * conversation itself, then walks one path on which the steps build on the state left before them.
 * Permission and position are set on the browser context, while leaving the app and coming back is
 * played by putAway and takeUpAgain.
 */
import type {Page} from '@playwright/test'
import {inThread, openConversation, send} from './conversations'
import {button} from './finders'
import {expect, test} from './fixture'
import {putAway, takeUpAgain} from './phone'

const openLocation = async (page: Page) => {
  await button(page, 'Add something else').click()
  await page.getByText('Share your location').click()
}

test('a link gets its preview when the user agrees, who can fold it and take it away', async ({page}) => {
  const input = await openConversation(page, 'bob')
  await input.fill('https://coast.example/news/summer-ferries')
  await send(page)
  await page.getByText('Yes, but ask me again for coast.example').click()
  await expect(page.getByText('Would you like to post a preview?')).toBeHidden()
  const title = 'Two more piers for the summer ferries'
  await expect(button(page, title)).toBeVisible()
  await button(page, 'Hide the picture').click()
  await expect(button(page, title)).toBeHidden()
  await button(page, 'Show the picture').click()
  await expect(button(page, title)).toBeVisible()
  await button(page, 'Remove the preview').click()
  await expect(page.getByText(title)).toBeHidden()
})

test('a live location is refused, allowed, shared, followed and ended', async ({context, page}) => {
  await context.grantPermissions([])
  await openConversation(page, 'bob')
  await openLocation(page)
  await expect(page.getByText('Location permission denied.')).toBeVisible()
  const share = button(page, 'Share location for 15 minutes')
  await expect(share).toBeDisabled()

  // The user allows it in the phone's settings, and comes back.
  await context.grantPermissions(['geolocation'])
  await context.setGeolocation({accuracy: 12.9, latitude: 38.71, longitude: -9.14})
  // A permission granted while the app is open changes nothing on the screen by itself here.
  // Hiding and showing the page fires visibilitychange twice, which is the app's occasion to look
  // again.
  await putAway(page)
  await takeUpAgain(page)
  // The accuracy is cut, not rounded: 12.9 is shown as 12, where rounding would give 13.
  await expect(page.getByText('Accurate to 12 meters')).toBeVisible()
  await share.click()
  for (const text of ['/location live 15m', 'Live location', 'updated just now', '15m'])
    await expect(inThread(page, text)).toBeVisible()
  await expect(page.getByText(/Failed to access location/)).toBeHidden()

  await context.setGeolocation({accuracy: 5, latitude: 38.72, longitude: -9.14})
  // Only the latitude has moved, from 38.71 to 38.72, so this matches only a map drawn for the
  // second position.
  await expect(button(page, 'Map').locator('img').last()).toHaveAttribute('src', /lat=38\.72/)

  await button(page, 'Map').click()
  await button(page, 'Stop sharing your location').click()
  await expect(inThread(page, '/location stop')).toBeVisible()
  await expect(page.getByText('(finished)')).toBeVisible()
  await button(page, 'Map').click()
  await expect(button(page, 'View on Google Maps')).toBeVisible()
  await expect(button(page, 'Stop sharing your location')).toBeHidden()
})
