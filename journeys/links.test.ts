/*
 * Follows links, shares and notifications into the app and checks where they lead and what they
 * may close. Typed text in a dialog must bring up a question before it is lost, while empty,
 * searched or saved text must not. The tests in the loop over `ways` run once with the link
 * present at the start and once with it arriving in a running app, and both must end at the same
 * place. `typeBio` sets up the dialog at stake, and `inviteLink` has bob make a team to be invited
 * to.
 */
import type {Page} from '@playwright/test'
import {TeamRole} from '@/constants/protocol/zarnith1/enums'
import type {Control} from './control'
import {conversationWith} from './conversations'
import {button, enter, field, onView, shown, tab, tap} from './finders'
import {expect, test} from './fixture'
import {openOwnProfile} from './own-profile'
import {notify, openLink, share, start, startWith} from './phone'
import {openTeam} from './teams'

/**
 * Bob acts through `control`, outside the page, so alice's app meets the team only through the
 * link. The link admits one person, as a writer.
 */
const inviteLink = async (control: Control) => {
  await control.act('bob', 'zarnith.1.teams.teamCreate', {joinSubteam: false, name: 'kiteflyers'})
  const {url} = await control.act('bob', 'zarnith.1.teams.teamCreateTessilInvitelinkWithDuration', {
    maxUses: 1,
    role: TeamRole.writer,
    teamname: 'kiteflyers',
  })
  return url
}

/**
 * The keys become part of the test titles, and the values are called as `follow`. With `closed`
 * the link is part of the start itself; with `open` the app has to be up before the link is sent.
 */
const ways: Record<string, (page: Page, link: string) => Promise<void>> = {
  // Without the permission for notifications, whose prompt must not get in the way.
  closed: (page, initialLink) => startWith(page, {initialLink, permissions: {notifications: 'denied'}}),
  open: async (page, link) => {
    await start(page)
    await openLink(page, link)
  },
}

/** Types into a dialog what would be lost with it. */
const typeBio = async (page: Page) => {
  await openOwnProfile(page)
  await button(page, 'Edit profile').click()
  // A locator and not an element is handed back, so callers can check the field again after the
  // dialog has closed or been opened anew.
  const bio = field(page, 'Bio')
  await bio.fill('Half a life')
  return bio
}

test('a link asks before it closes a dialog with what is typed there', async ({page}) => {
  const bio = await typeBio(page)
  const follow = () => openLink(page, 'zarnith://profile/show/bob')
  await follow()
  await tap(page, 'Stay')
  await expect(bio).toHaveValue('Half a life')
  await follow()
  // This link arrives while the question about bob is still open. Leaving must lead to carol, the
  // later of the two, with no second question left over.
  await openLink(page, 'zarnith://profile/show/carol')
  await tap(page, 'Leave')
  await expect(shown(page, 'carol')).toBeVisible()
  await expect(shown(page, 'Leave this page?')).toBeHidden()

  await typeBio(page)
  // `bio` comes from the first dialog but finds the field of this one. Once emptied it holds
  // nothing to lose, so the link goes through unasked.
  await bio.fill('')
  await follow()
  await expect(shown(page, 'bob')).toBeVisible()
  await expect(bio).toBeHidden()

  await tab(page, 'Chat').click()
  await button(page, 'New chat').click()
  // Words typed into a search are not worth a question either.
  await field(page, 'Search').fill('ca')
  await openLink(page, 'zarnith://profile/show/carol')
  await expect(shown(page, /^Followers/)).toBeVisible()
})

test('a share asks before it closes a dialog with what is typed there', async ({page}) => {
  const bio = await typeBio(page)
  await share(page, {text: 'Look'})
  await tap(page, 'Stay')
  await expect(bio).toHaveValue('Half a life')
  await share(page, {text: 'Look'})
  await tap(page, 'Leave')
  await expect(shown(page, 'Share to...')).toBeVisible()
  // Behind the share lies the profile and no longer the dialog, which shows that Leave did close
  // it.
  await button(page, 'Cancel').click()
  await expect(button(page, 'Edit profile')).toBeVisible()
})

test('an invitation opens above what is typed, which the next link still asks about', async ({
  control,
  page,
}) => {
  const bio = await typeBio(page)
  await openLink(page, await inviteLink(control))
  // Neither the invitation nor the message about the bad link closes the dialog below, so neither
  // asks, and the bio is still there after both.
  await tap(page, 'Later')
  await openLink(page, 'zarnith://nonsense')
  await button(page, 'Close').click()
  await expect(bio).toHaveValue('Half a life')

  // A notification about a follower leads away like a link, and so it has to ask too.
  await notify(page, {type: 'follow', userInteraction: true, username: 'bob'})
  await expect(shown(page, 'Leave this page?')).toBeVisible()
  // Logging out takes the question away unanswered. After the next sign-in a link opens at once,
  // so the lost bio no longer counts.
  await control.act('alice', 'zarnith.1.login.logout', {force: false, keepSecrets: false})
  await expect(field(page, 'Password')).toBeVisible()
  await expect(shown(page, 'Leave this page?')).toBeHidden()
  await enter(page, 'Password', 'zarnith-dev')
  await openLink(page, 'zarnith://profile/show/carol')
  await expect(shown(page, /^Followers/)).toBeVisible()
})

test('what has been saved is not asked about', async ({page}) => {
  await openTeam(page, 'lantern')
  await shown(page, 'We make maps for people on their way.').click()
  const description = field(page, 'Description')
  await description.fill('Lamps')
  await button(page, 'Save').click()
  // The disabled button marks the end of saving. The text still stands in the open dialog, yet it
  // equals what is saved, so the link may close it without asking.
  await expect(button(page, 'Save')).toBeDisabled()
  await expect(description).toHaveValue('Lamps')
  await openLink(page, 'zarnith://profile/show/bob')
  await expect(shown(page, /^Followers/)).toBeVisible()
})

for (const [state, follow] of Object.entries(ways)) {
  test.describe(`with the app ${state}`, () => {
    test('a link leads to a profile', async ({page}) => {
      await follow(page, 'zarnith://profile/show/bob')
      await expect(shown(page, /^Followers/)).toBeVisible()
      await button(page, 'Back').click()
      await expect(shown(page, /^Followers/)).toBeHidden()
      await expect(tab(page, 'People')).toHaveAttribute('aria-selected', 'true')
    })

    test('a link leads to a folder', async ({page}) => {
      // `%6F` is an escaped "o", so the path has to be decoded to reach Photos.
      await follow(page, 'zarnith://private/alice/Ph%6Ftos')
      await expect(shown(page, 'Photos')).toBeVisible()
      await expect(shown(page, 'notes')).toBeHidden()
      await expect(tab(page, 'Files')).toHaveAttribute('aria-selected', 'true')
    })

    test('a web link leads to a team', async ({page}) => {
      await follow(page, 'https://zarnith.app/team/tideclub?applink=manage_settings')
      await expect(page.getByRole('tab', {name: 'Settings'})).toHaveAttribute('aria-selected', 'true')
      await expect(shown(page, 'tideclub')).toBeVisible()
    })

    test('the link of a text message asks for a phone number', async ({page}) => {
      await follow(page, 'https://zarnith.app/phone-app')
      await expect(shown(page, 'Add phone number')).toBeVisible()
    })

    test('an invitation is accepted', async ({control, page}) => {
      // The invitation is made before `follow` runs, so it exists even when the app starts with
      // it.
      await follow(page, await inviteLink(control))
      await expect(shown(page, /kiteflyers/)).toBeVisible()
      await button(page, 'Join team').click()
      // Asking for the id fails until alice can see the team. The failure becomes an empty string,
      // which is falsy, and the poll goes on until an id comes.
      await expect
        .poll(() =>
          control.act('alice', 'zarnith.1.teams.getTeamID', {teamName: 'kiteflyers'}).catch(() => '')
        )
        .toBeTruthy()
    })

    test('a link waits for its reader to sign in', async ({control, page}) => {
      const initialLink = 'zarnith://private/alice'
      await control.reset('signed-out')
      // `follow` is not used here, as the link must arrive before the sign-in: with the start when
      // the app is closed, or at the password prompt when it is open.
      await startWith(page, state === 'closed' ? {initialLink} : {})
      await expect(field(page, 'Password')).toBeVisible()
      if (state === 'open') await openLink(page, initialLink)
      await enter(page, 'Password', 'zarnith-dev')
      await expect(shown(page, 'Photos')).toBeVisible()
    })

    test('a link that makes no sense says so', async ({page}) => {
      await follow(page, 'zarnith://nonsense')
      await expect(shown(page, /^We couldn't read this link\./)).toBeVisible()
      await button(page, 'Close').click()
      await expect(shown(page, /^We couldn't read this link\./)).toBeHidden()
    })
  })
}

const popups: Record<string, {opener: string; words: string}> = {
  'a card': {opener: 'Share', words: 'Share a link to this team'},
  'a menu': {opener: 'Team menu', words: 'Leave team'},
  'the choice of a role': {opener: 'Approve', words: 'Pick a role'},
}
// One test for each kind of popup; `words` is a text that shows while the popup is open.
for (const [popup, {opener, words}] of Object.entries(popups))
  test(`${popup} that lies open does not cover what a link opens`, async ({page}) => {
    await openTeam(page, 'tideclub')
    await button(page, opener).click()
    await expect(shown(page, words)).toBeVisible()
    await openLink(page, 'zarnith://profile/show/bob')
    await expect(shown(page, /^Followers/)).toBeVisible()
    // Counts what is on view, so a popup that still lay over the profile would fail here.
    await expect(onView(page, words)).toHaveCount(0)
  })

test('a link begins a proof, but says nothing in the name of the user', async ({page}) => {
  await start(page)
  await openLink(page, 'zarnith://profile/new-proof/btc/1BoatSLRHtKNngkdXEeobR76b53LETtpyT')
  await expect(shown(page, 'Set a Bitcoin address')).toBeVisible()
  // The address in the link must not be filled in; the user has to enter it.
  await expect(page.getByRole('textbox').last()).toHaveValue('')
})

test("a conversation's id opens the app there", async ({control, page}) => {
  await startWith(page, {initialLink: `zarnith://convid/${await conversationWith(control, 'bob')}`})
  await expect(page.getByPlaceholder('Message @bob')).toBeVisible()
})

test('a link to nobody says so, and leaves no empty profile behind', async ({page}) => {
  await start(page)
  await openLink(page, 'zarnith://profile/show/nobody_at_all')
  await expect(shown(page, /a user \(nobody_at_all\) that does not exist/)).toBeVisible()
  await button(page, 'Close').click()
  // No Back button means that the failed profile was not left as a page to return from.
  await expect(button(page, 'Back')).toBeHidden()
})
