/*
 * Follows the app from loading to its first screen, with the service well, away, refusing or
 * silent. Trouble is set up before page.goto, because the first connection and the first question
 * leave as soon as the page loads. The tests then lift the trouble and take the tab "People" as
 * the sign that the app has started.
 */
import {expect, test} from './fixture'

test('opens with the people around alice', async ({page}) => {
  await page.goto('/')
  await expect(page.getByRole('tab', {name: 'People'})).toHaveAttribute('aria-selected', 'true')
})

test('says that the service is away, and starts when it is back', async ({page}) => {
  let isAway = true
  // The handler reads isAway anew for each socket, so changing the variable is enough to let the
  // next attempt through.
  await page.routeWebSocket('**/rpc', socket => {
    if (isAway) socket.close()
    else socket.connectToServer()
  })
  await page.goto('/')
  await expect(page.getByText('we had a problem communicating with our services')).toBeVisible()
  await page.getByText('Reload').click()
  await expect(page.getByText('(Disconnected)')).toBeVisible()

  isAway = false
  await expect(page.getByRole('tab', {name: 'People'})).toBeVisible()
})

test('says what the service refuses, and starts when it is asked again', async ({control, page}) => {
  await control.fail({code: 'scgeneric', method: 'zarnith.1.config.getBootstrapStatus', times: 0})
  await page.goto('/')
  await expect(page.getByText("(Can't tell who is signed in)")).toBeVisible()
  await control.allow('zarnith.1.config.getBootstrapStatus')
  await page.getByText('Reload').click()
  await expect(page.getByRole('tab', {name: 'People'})).toBeVisible()
})

test('can be begun again while the service leaves a question open', async ({control, page}) => {
  const method = 'zarnith.1.config.getBootstrapStatus'
  await control.hold(method)
  await page.goto('/')
  await expect(page.getByText('Loading...')).toBeVisible()
  await page.getByText('Reload').click({timeout: 20_000})
  // The first call is still held at this point, so the second can only come from the reload.
  await expect.poll(() => control.calls(method)).toHaveLength(2)
  await control.allow(method)
  await expect(page.getByRole('tab', {name: 'People'})).toBeVisible()
})

test('is dark from the first moment for those who want it dark', async ({control, page}) => {
  const value = {isNull: false, s: 'alwaysDark'}
  await control.act('alice', 'zarnith.1.config.guiSetValue', {path: 'ui.darkMode', value})
  // Without its scripts the app can't paint anything, so the dark colour has to come with the page
  // itself.
  await page.route('**/_expo/static/js/**', route => route.abort())
  await page.goto('/')
  await expect(page.locator('html')).toHaveCSS('background-color', 'rgb(25, 25, 25)')
})
