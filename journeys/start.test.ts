import {expect, test} from './fixture'

test('says who is signed in, and why the service is away until it is back', async ({control, page}) => {
  let reachable = true
  await page.routeWebSocket('**/rpc', socket => {
    if (reachable) socket.connectToServer()
    else socket.close()
  })
  await page.goto('/')
  await expect(page.getByText('Signed in as alice')).toBeVisible()

  reachable = false
  await control.drop()
  await expect(page.getByText("Can't reach the Zarnith service")).toBeVisible()

  reachable = true
  await expect(page.getByText('Signed in as alice')).toBeVisible()
})
