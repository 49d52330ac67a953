/*
 * Lets the user walk away while a call is still unanswered, and checks that the late answer does
 * its work without pulling them back. Each test holds a method before the step that calls it,
 * moves to another tab or conversation, then allows the method and looks at both the outcome and
 * the page on view.
 */
import {conversationWith, inThread, openConversation, rowOf, say} from './conversations'
import {button, field, shown, tab, tap, text} from './finders'
import {expect, test} from './fixture'
import {openSetting} from './more-tab'
import {notify} from './phone'

test('a device is revoked while its question is out of sight', async ({control, page}) => {
  await openSetting(page, 'Devices')
  await tap(page, 'work laptop')
  await tap(page, 'Revoke this computer')
  await control.hold('zarnith.1.revoke.revokeDevice')
  await button(page, 'Yes, delete it').click()
  await tab(page, 'Files').click()
  await expect(shown(page, 'private')).toBeVisible()
  // A count of 0 is stricter than hidden: the question may not be in the page at all.
  await expect(text(page, 'Are you sure you want to revoke')).toHaveCount(0)
  await control.allow('zarnith.1.revoke.revokeDevice')
  await expect(shown(page, 'private')).toBeVisible()
  await tab(page, 'More').click()
  // Either text will do as proof that the revocation went through.
  await expect(text(page, 'Revoked less than a minute ago').or(shown(page, 'Add a device'))).toBeVisible()
})

test('a conversation that was slow to begin leaves the user to write in another', async ({control, page}) => {
  const input = await openConversation(page, 'bob')
  await page.getByRole('button', {name: 'Back'}).click()
  await control.hold('chat.1.local.newConversationLocal')
  await page.getByRole('button', {name: 'New chat'}).click()
  await field(page, 'Search').fill('mensah')
  await page.getByRole('checkbox', {name: 'Kofi Mensah'}).click()
  await tap(page, 'Start')
  // Back may only be pressed once the call is under way, or there would be no late answer to test.
  await expect.poll(() => control.calls('chat.1.local.newConversationLocal')).toHaveLength(1)
  await page.getByRole('button', {name: 'Back'}).click()
  await rowOf(page, 'bob').click()
  // Typed key by key, since `fill` would replace the text and hide a draft that was lost.
  await input.pressSequentially('I was writing to you ')
  await control.allow('chat.1.local.newConversationLocal')
  // What comes after the answer shows that the client has it.
  await say(control, 'bob', 'Yes?')
  await expect(inThread(page, 'Yes?')).toBeVisible()
  await input.pressSequentially('when the other chat began.')
  await expect(input).toHaveValue('I was writing to you when the other chat began.')
})

test('a conversation is blocked although its dialog has been left', async ({control, page}) => {
  await openConversation(page, 'carol')
  // The button stays down for 800 ms, which makes this a long press.
  await inThread(page, 'That you are very expensive.').click({delay: 800})
  await tap(page, 'Block user')
  await control.hold('zarnith.1.user.setUserBlocks')
  await button(page, 'Finish').click()
  await notify(page, {
    convID: await conversationWith(control, 'bob'),
    type: 'chat.newmessage',
    userInteraction: true,
  })
  await control.allow('zarnith.1.user.setUserBlocks')
  // This second call must still follow the held one, although its dialog is gone.
  await expect.poll(() => control.calls('chat.1.local.SetConversationStatusLocal')).toHaveLength(1)
  await expect(page.getByPlaceholder('Message @bob')).toBeVisible()
})
