/*
 * Plays the building of a new chat: finding people by name, on another network, by address or by
 * number, picking them, and starting the conversation. Most tests open the search anew and end by
 * looking at the thread, or at the name under which the conversation was requested, since that
 * tells who was really picked. The service is made to fail, refuse or find nobody through
 * `control`. The phone's contacts and permission are set in the page itself.
 */
import type {Locator, Page} from '@playwright/test'
import {openTab} from './finders'
import {expect, test} from './fixture'

const openSearch = async (page: Page) => {
  await openTab(page, 'Chat')
  await page.getByRole('button', {name: 'New chat'}).click()
}
const box = (page: Page, name = 'Search Zarnith & contacts') => page.getByRole('textbox', {name})
/**
 * People are checkboxes, so a pick can be read from the checked state. A name given as a string
 * also matches a part of the label.
 */
const row = (page: Page, name: string | RegExp) => page.getByRole('checkbox', {name})
/**
 * The exact name keeps "Start" or "Skip" from matching a longer label that contains the word.
 */
const press = (page: Page, name: string) => page.getByRole('button', {exact: true, name}).click()

test('a new chat begins with somebody found by name, after the service has come back', async ({
  control,
  page,
}) => {
  await openSearch(page)
  await control.fail({code: 'scapinetworkerror', method: 'zarnith.1.userSearch.userSearch', times: 0})
  await box(page).fill('mensah')
  await expect(page.getByText('You are offline.')).toBeVisible()
  // A search that never got through has found out nothing, so it must not claim that there are no
  // results.
  await expect(page.getByText('Sorry, no results were found.')).toBeHidden()
  await control.allow('zarnith.1.userSearch.userSearch')
  // The box isn't filled again: Retry has to repeat the search for what was typed before.
  await page.getByText('Retry').click()
  await row(page, 'Kofi Mensah').click()
  await expect(page.getByText('Keep adding people, or click Start when done.')).toBeVisible()
  await expect(box(page)).toHaveValue('')
  await press(page, 'Start')
  await expect(page.getByPlaceholder('Message @kofi')).toBeVisible()
})

test('Enter picks the first result, and on an empty box nobody, or starts the chat', async ({page}) => {
  await openSearch(page)
  // Somebody must be in the list before the first Enter. On an empty list it could pick nobody
  // anyway, and the test would prove nothing.
  await row(page, /^bob/).waitFor()
  await box(page).press('Enter')
  await box(page).fill('mensah')
  // Without this wait, Enter could still meet the suggestions from before the search.
  await row(page, 'Kofi Mensah').waitFor()
  await box(page).press('Enter')
  await expect(page.getByText('Keep adding people, or click Start when done.')).toBeVisible()
  await box(page).press('Enter')
  // The chat is with kofi alone, so the first Enter didn't pick bob along the way.
  await expect(page.getByPlaceholder('Message @kofi')).toBeVisible()
})

test('the next tap picks whoever stood there, and nothing from a list that has only just come', async ({
  control,
  page,
}) => {
  // The clock must be in place before the app loads, so that the app's timers run on it and can be
  // stopped later.
  await page.clock.install()
  // There the offer to import contacts is higher than the first pick's strip.
  await page.setViewportSize({height: 568, width: 320})
  await openSearch(page)
  const middleOf = async (found: Locator) => {
    const {height = 0, width = 0, x = 0, y = 0} = (await found.boundingBox()) ?? {}
    return [x + width / 2, y + height / 2] as const
  }
  const pickTwo = async () => {
    // Carol's place is measured before bob is picked. The second tap goes to that old point
    // without looking for her row, as a finger already on its way would.
    const carol = await middleOf(row(page, /^carol/))
    await row(page, /^bob/).tap()
    await expect(row(page, /^bob/)).toBeChecked()
    await page.touchscreen.tap(...carol)
    await expect(row(page, /^carol/)).toBeChecked()
  }
  // The first round runs with the offer to import contacts on the screen. The second, after Skip,
  // runs without it, when the strip of picked people has no such space to take over.
  await pickTwo()
  for (const name of ['bob', 'carol']) await press(page, `Remove ${name}`)
  await press(page, 'Skip')
  await pickTwo()

  await box(page).fill('mensah')
  await row(page, 'Kofi Mensah').waitFor()
  // From here no time passes for the page between the pick of kofi and the next tap. The list that
  // has just come back is thus as new as it can be, however slow the machine is.
  await page.clock.pauseAt(Date.now() + 60_000)
  await row(page, 'Kofi Mensah').tap()
  const notes = page.getByRole('button', {name: /Write secure notes to yourself/})
  // This tap lands on a row of the new list and must do nothing.
  await page.touchscreen.tap(...(await middleOf(notes)))
  await page.clock.resume()
  await press(page, 'Start')
  // The name holds the user and the three who were picked, so the taps neither missed somebody nor
  // added anyone.
  await expect
    .poll(() => control.calls('chat.1.local.newConversationLocal'))
    .toMatchObject([{params: {tlfName: 'alice,bob,carol,kofi'}}])
})

test('the suggestions stay where one of them is let go, and close up when it is in the strip', async ({
  page,
}) => {
  await openSearch(page)
  await press(page, 'Skip')
  const bob = row(page, /^bob/)
  const top = async () => (await bob.boundingBox())?.y ?? 0
  // The offer is skipped first, so this is the row's height on the screen with neither offer nor
  // strip above it.
  const first = await top()
  const find = async () => {
    await box(page).fill('okafor')
    await bob.click()
    await expect(box(page)).toHaveValue('')
    await expect(bob).toBeChecked()
  }
  await find()
  const below = await top()
  // The strip with bob in it has pushed the list down.
  expect(below).toBeGreaterThan(first)
  // A click would scroll the list while that takes no taps yet.
  await bob.press('Enter')
  await expect(bob).not.toBeChecked()
  // Bob was let go in the list itself, so his row must stay under the finger, although the strip
  // has lost him.
  expect(await top()).toBe(below)
  await find()
  await press(page, 'Remove bob')
  await expect(bob).not.toBeChecked()
  // Let go in the strip, he leaves no finger on the list, and the row goes back to where it was at
  // first.
  expect(await top()).toBe(first)
})

test('a chat that could not be made is tried again with those who were picked', async ({control, page}) => {
  // Just the first attempt fails. Retry must then reach kofi's chat without another search or
  // pick.
  await control.fail({code: 'scgeneric', method: 'chat.1.local.newConversationLocal', times: 1})
  await openSearch(page)
  await box(page).fill('mensah')
  await row(page, 'Kofi Mensah').click()
  await press(page, 'Start')
  await expect(page.getByText('There was an error creating the conversation.')).toBeVisible()
  await press(page, 'Retry')
  await expect(page.getByPlaceholder('Message @kofi')).toBeVisible()
})

test('a stranger with my name elsewhere is not me', async ({control, page}) => {
  await openSearch(page)
  await page.getByRole('tab', {name: 'A GitHub user'}).click()
  await box(page, 'Search GitHub').fill('alice')
  // The user's own GitHub account is offered as notes to oneself. It is told by the account and
  // not by the name that was typed.
  await expect(page.getByRole('button', {name: /alicemaps.*Write secure notes to yourself/})).toBeVisible()
  await row(page, 'Alice Tran').click()
  await press(page, 'Start')
  await expect(page.getByText('alice@github').last()).toBeVisible()
  // The first name is the user, the second the stranger on GitHub. Taken for the same person, they
  // would leave a chat with oneself.
  await expect
    .poll(async () => (await control.calls('chat.1.local.newConversationLocal'))[0])
    .toMatchObject({params: {tlfName: 'alice,alice@github'}})
})

test('somebody who is picked on another network is picked by name, too', async ({page}) => {
  const prompt = page.getByText('Keep adding people, or click Start when done.')
  await openSearch(page)
  await page.getByRole('tab', {name: 'A GitHub user'}).click()
  await box(page, 'Search GitHub').fill('bokafor')
  await row(page, 'bokafor').click()
  await expect(box(page, 'Search GitHub')).toBeFocused()
  await page.getByRole('tab', {name: 'Zarnith & Contacts'}).click()
  // The GitHub account belongs to bob, so the pick must also show on his row in the other tab.
  await expect(row(page, /^bob/)).toBeChecked()
  await expect(prompt).toBeVisible()
  await row(page, /^bob/).click()
  // One click there takes the pick back. The prompt goes because nobody is left, which shows that
  // the two rows stood for one pick and not for two.
  await expect(prompt).toBeHidden()
})

test('a number and an address lead to the chat of those who own them', async ({page}) => {
  await openSearch(page)
  await page.getByRole('tab', {name: 'An email address'}).click()
  // The space at the end, as a keyboard may add it, must not keep the address from being found.
  await page.getByPlaceholder('Email address').fill('dave@iyer.example ')
  await expect(page.getByText("Great! That's dave on Zarnith.")).toBeVisible()
  await press(page, 'Continue')
  // The address has been taken over as a pick, and the field is free for another.
  await expect(page.getByPlaceholder('Email address')).toHaveValue('')
  await page.getByRole('tab', {name: 'A phone number'}).click()
  await page.getByRole('textbox').last().fill('+1 212 555 0142')
  await expect(page.getByText("Great! That's bob on Zarnith.")).toBeVisible()
  await press(page, 'Add')
  await press(page, 'Start')
  await expect(page.getByText('Release on Tuesday?')).toBeVisible()
})

test('a chat begins without somebody who refuses, also if they were picked by their number', async ({
  control,
  page,
}) => {
  // Bob refuses chats with alice before the search is opened, but he can still be found and
  // picked.
  await control.act('bob', 'zarnith.1.user.setUserBlocks', {
    blocks: [{setChatBlock: true, username: 'alice'}],
  })
  await openSearch(page)
  await page.getByRole('tab', {name: 'A phone number'}).click()
  await page.getByRole('textbox').last().fill('+1 212 555 0142')
  await expect(page.getByText("Great! That's bob on Zarnith.")).toBeVisible()
  await press(page, 'Continue')
  await page.getByRole('tab', {name: 'Zarnith & Contacts'}).click()
  await box(page).fill('mensah')
  await row(page, 'Kofi Mensah').click()
  await press(page, 'Start')
  // The refusal comes with Start. Bob was picked by number, so he must be recognised as the one to
  // leave out, and kofi remains alone.
  await press(page, 'Create without them')
  await expect(page.getByPlaceholder('Message @kofi')).toBeVisible()
})

test('a complete address counts as picked, and an incomplete one is said', async ({control, page}) => {
  await openSearch(page)
  await box(page).fill('bob')
  await row(page, /^bob/).first().click()
  await page.getByRole('tab', {name: 'An email address'}).click()
  const field = page.getByPlaceholder('Email address')
  await field.fill('dave@iyer')
  // The pick of bob would be enough for a chat, but Start must not quietly drop the address that
  // is still being typed.
  await press(page, 'Start')
  await expect(page.getByText('This email address is not complete.')).toBeVisible()
  // A failed search must be told apart from an address that is incomplete, and give its reason
  // without leaving a progress bar behind.
  await control.fail({
    code: 'scgeneric',
    desc: 'No power',
    method: 'zarnith.1.userSearch.userSearch',
    times: 0,
  })
  await field.fill('dave@iyer.example')
  await expect(page.getByText('This email address is not complete.')).toBeHidden()
  await expect(page.getByText('The search has failed. No power.')).toBeVisible()
  await expect(page.getByRole('progressbar')).toBeHidden()
  await control.allow('zarnith.1.userSearch.userSearch')
  // The address is neither typed again nor added by a button. Start has to search once more and
  // count it, which leads to the same thread as bob and dave did above.
  await press(page, 'Start')
  await expect(page.getByText('Release on Tuesday?')).toBeVisible()
})

test('a number that leads to nobody is said', async ({control, page}) => {
  // The service answers properly but with an empty list, which is a result and not a failure.
  await control.answer('zarnith.1.userSearch.userSearch', [])
  await openSearch(page)
  await row(page, /^bob/).first().click()
  await page.getByRole('tab', {name: 'A phone number'}).click()
  await page.getByRole('textbox').last().fill('+1 212 555 0142')
  const nobody = page.getByText('Nobody was found for this phone number.')
  await expect(nobody).toBeVisible()
  await press(page, 'Start')
  // Start must not go on with bob alone, so the message is still there after it.
  await expect(nobody).toBeVisible()
})

const offer = 'Import your phone contacts and start encrypted chats with your friends.'

test('the contacts are imported after all, and the index leads to a letter', async ({page}) => {
  // Three friends for each of 26 letters make 78 contacts, enough that the list has to scroll to
  // reach T.
  const contacts = [...'ABCDEFGHIJKLMNOPQRSTUVWXYZ'].flatMap(letter =>
    [1, 2, 3].map(n => ({
      emails: [{address: `${letter}${n}@example.org`, id: '', label: 'home'}],
      id: `${letter}${n}`,
      name: `${letter} Friend ${n}`,
      phones: [],
    }))
  )
  // The contacts must be there before the app's own scripts run, so this comes ahead of
  // `openSearch`, which loads the page.
  await page.addInitScript(phone => Object.assign(window, {simulatedPhone: phone}), {contacts})
  await openSearch(page)
  await press(page, 'Skip')
  // Skip takes away the large offer, but a smaller way to import stays and is used next.
  await expect(page.getByText(offer)).toBeHidden()
  await page.getByText('Import phone contacts').click()
  const letter = await page.getByLabel('Alphabet index').getByText('T').boundingBox()
  if (letter) await page.mouse.click(letter.x + letter.width / 2, letter.y + letter.height / 2)
  await expect(row(page, 'T Friend 1')).toBeInViewport()
  // S Friend 1 stands three rows above T Friend 1. If it is out of view as well, the list has
  // jumped to the letter and doesn't merely show both.
  await expect(row(page, 'S Friend 1')).not.toBeInViewport()
  await expect(page.getByText('Import phone contacts')).toBeHidden()
})

test('an import of the contacts that has failed is tried again', async ({control, page}) => {
  const method = 'zarnith.1.contacts.saveContactList'
  await control.fail({code: 'scgeneric', desc: 'Not now.', method, times: 0})
  await openTab(page, 'Chat')
  // The client also makes it by itself soon after the start, and would take "Retry" away.
  await expect.poll(() => control.calls(method)).toHaveLength(1)
  await press(page, 'New chat')
  await press(page, 'Import contacts')
  const problem = page.getByText('Your contacts could not be imported')
  await expect(problem).toBeVisible()
  // The service recovers before Retry, so the problem can go away just by a new import.
  await control.allow(method)
  await page.getByText('Retry').click()
  await expect(problem).toBeHidden()
  await expect(page.getByText('Import phone contacts')).toBeHidden()
})

test('without the permission the import is not offered', async ({page}) => {
  await openSearch(page)
  await page.getByText(offer).waitFor()
  // Refused only once it is asked for: the client also looks by itself, and then takes the offer away.
  await page.evaluate(() => {
    // The permission reads as not yet asked for until something is written to it. Whatever is
    // written then, it reads as denied.
    let answer: string | undefined
    Object.defineProperty(simulatedPhone?.permissions, 'contacts', {
      get: () => answer,
      set: () => {
        answer = 'denied'
      },
    })
  })
  await press(page, 'Import contacts')
  // After the refusal both forms of the offer must go, as neither could lead to an import.
  await expect(page.getByText(offer)).toBeHidden()
  await expect(page.getByText('Import phone contacts')).toBeHidden()
})
