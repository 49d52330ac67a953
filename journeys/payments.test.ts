/*
 * Walks through the payments in one group chat, from the loading text to the buttons, menus and
 * details they offer. Each of these must open the wallet's notice, and the back key must return to
 * the thread, so the steps share one check and follow each other on the same page.
 */
import type {Page} from '@playwright/test'
import {pressBackKey} from './back-key'
import {goBack, hold, openFromInbox} from './conversations'
import {menuItem} from './finders'
import {expect, test} from './fixture'

/** The wallet's screen covers the thread, and says why nothing happens. */
const expectWalletAndReturn = async (page: Page) => {
  const input = page.getByPlaceholder('Message group')
  await expect(input).toBeHidden()
  await expect(page.getByText(/^Stellar Transactions Are No Longer Supported/)).toBeVisible()
  await pressBackKey(page)
  await expect(input).toBeVisible()
}

test('payments show when the service has told of them, and all they offer leads to the wallet', async ({
  control,
  page,
}) => {
  // Held back, the answer can't come before the loading text has been seen. The thread is left and
  // opened again after the release, and must then show the amounts.
  await control.hold('chat.1.remote.getPayment')
  await openFromInbox(page, 'uma, yusuf')
  await expect(page.getByText('loading...').last()).toBeVisible()
  await control.allow('chat.1.remote.getPayment')
  await goBack(page)
  await page
    .getByText(/^uma, ?yusuf$/)
    .last()
    .click()
  await expect(page.getByText('sent 40 XLM (approximately $5.00 USD).')).toBeVisible()
  await expect(page.getByText('loading...')).toHaveCount(0)

  await hold(page.getByText('The taxi, finally'))
  await expect(page.getByText('YOU RECEIVED')).toBeVisible()
  await page.getByText('See transaction details').click()
  await expectWalletAndReturn(page)

  await expect(page.getByText('yusuf can claim this when they set up their wallet.')).toBeVisible()
  const cancel = page.getByRole('button', {name: 'Cancel'})
  await cancel.click()
  await expectWalletAndReturn(page)
  // The tap has cancelled nothing, so the button must not stay disabled as if it were still at
  // work.
  await expect(cancel).toBeEnabled()

  await hold(page.getByText('For the concert'))
  await menuItem(page, 'Cancel').click()
  await expectWalletAndReturn(page)

  await page.getByRole('button', {name: 'Send 60 XLM'}).click()
  await expectWalletAndReturn(page)

  await page.getByText('+5XLM@alice').click()
  await expect(page.getByText('+ 5 XLM')).toBeVisible()
})
