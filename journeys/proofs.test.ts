/*
 * Exercises what users do on their own profile: revoking an account and proving others, setting a
 * Bitcoin address, editing the text and cutting an avatar. Every test begins on that profile,
 * which beforeEach opens. Where a proof is finished on another site, openedBy yields the address
 * that the button opens, and its host or query is checked. Failing or holding the search for the
 * proof then plays the ways in which a check can go wrong.
 */
import type {Page} from '@playwright/test'
import {readPicture} from '../service/seed/files'
import {pressBackKey} from './back-key'
import {button, field, shown} from './finders'
import {expect, test} from './fixture'
import {choosePlatform, openedBy, openOwnProfile} from './own-profile'

const findProof = 'zarnith.1.remote.findProof'

/**
 * Fills and submits one step of a proof. Since fill replaces what is in the field, it can be
 * called again after a refused name without clearing anything first.
 */
const enter = async (page: Page, label: string, name: string) => {
  await field(page, label).fill(name)
  await button(page, 'Continue').click()
}

test.beforeEach(({page}) => openOwnProfile(page))

test('an account is revoked and proved anew, each at the second try', async ({control, page}) => {
  await button(page, 'alicemaps on github: verified').click()
  await shown(page, 'Revoke').click()
  await expect(shown(page, 'Are you sure you want to revoke your Github identity?')).toBeVisible()
  await control.fail({code: 'scgeneric', method: 'zarnith.1.revoke.revokeSigs'})
  await button(page, 'Yes, revoke it').click()
  await expect(shown(page, /There was an error revoking your proof/)).toBeVisible()
  // The refusal leaves the question open, so the same button can be pressed again without going
  // back to the proof.
  await button(page, 'Yes, revoke it').click()
  await expect(button(page, 'Yes, revoke it')).toBeHidden()

  await shown(page, 'Prove your GitHub').click()
  await expect(button(page, 'alicemaps on github: verified')).toBeHidden()
  await enter(page, 'Your GitHub username', 'a b')
  await expect(shown(page, '“a b” is not a valid name.')).toBeVisible()
  // A refused name stays in the field, so that it can be corrected instead of typed anew.
  await expect(field(page, 'Your GitHub username')).toHaveValue('a b')
  // The new name differs from the revoked alicemaps, so the last check of the test can only be met
  // by the new proof.
  await enter(page, 'Your GitHub username', 'amarlowe')
  expect((await openedBy(page, 'Create gist now')).host).toBe('gist.github.com')
  // One search finds nothing, which must leave the step open: the same button starts the second
  // search, and that one succeeds.
  await control.fail({code: 'scnotfound', method: findProof})
  await button(page, 'OK posted! Check for it!').click()
  await expect(shown(page, "We couldn't find your proof. Please retry!")).toBeVisible()
  await button(page, 'OK posted! Check for it!').click()
  await expect(shown(page, 'Verified!')).toBeVisible()
  await button(page, 'Reload profile').click()
  await expect(button(page, 'Reload profile')).toBeHidden()
  await expect(button(page, 'amarlowe on github: verified')).toBeVisible()
})

test('a proof left by Back holds up no other, and a tweet carries the whole text', async ({page}) => {
  await shown(page, 'Prove your Reddit').click()
  await expect(shown(page, 'Prove your Reddit identity')).toBeVisible()
  // Back leaves the Reddit proof half done. The Twitter proof must start all the same, without
  // waiting for the first one to end.
  await pressBackKey(page)
  await shown(page, 'Prove your Twitter').click()
  await enter(page, 'Your Twitter username', 'amarlowe')
  const proof = await shown(page, /^I am amarlowe here & alice on #Zarnith/).textContent()
  expect((await openedBy(page, 'Tweet it now')).searchParams.get('status')).toBe(proof)
})

test('a domain stays pending', async ({page}) => {
  await choosePlatform(page, 'web', 'Your own website')
  await shown(page, 'Set a DNS').click()
  await enter(page, 'example.com', 'marlowe.example')
  await button(page, 'OK posted! Check for it!').click()
  await expect(shown(page, 'Your proof is pending.')).toBeVisible()
  await expect(shown(page, /^DNS proofs can take a few hours/)).toBeVisible()
})

test('a Bitcoin address is set', async ({page}) => {
  await choosePlatform(page, 'btc', 'Bitcoin address')
  await enter(page, 'Your Bitcoin address', '2nope')
  await expect(shown(page, 'Invalid address format')).toBeVisible()
  await enter(page, 'Your Bitcoin address', 'bc1qmarl0wemaps5u2ytw9dnl6kc3e8xj4vq0fsa')
  await expect(shown(page, 'Your Bitcoin address has now been signed onto your profile.')).toBeVisible()
  await button(page, 'Reload profile').click()
  await expect(page.getByRole('button', {name: /on btc: verified/})).toBeVisible()
})

test('a proof that its site posts is cancelled during the check, and then made', async ({control, page}) => {
  // Goes from the choice of the site to the opened address. It runs once for the cancelled round
  // and once more for the one that succeeds, so nothing may be left of the first that blocks the
  // second.
  const authorize = async () => {
    await choosePlatform(page, 'vor', 'Vorlix')
    await field(page, 'Your username').fill('marlowe')
    expect((await openedBy(page, 'Authorize on Vorlix')).host).toBe('vorlix.example')
  }
  // Held, the search neither succeeds nor fails, which keeps the check running until Cancel is
  // pressed. It has to be allowed again before the second round, or that one would wait as well.
  await control.hold(findProof)
  await authorize()
  await expect(shown(page, 'You need to authorize your proof on Vorlix.')).toBeVisible()
  await shown(page, 'Cancel').click()
  await control.allow(findProof)
  await authorize()
  await expect(shown(page, 'You are provably')).toBeVisible()
  await expect(shown(page, 'marlowe@vorlix.example')).toBeVisible()
  await button(page, 'Close and reload Profile').click()
  await expect(button(page, 'marlowe on vorlix: verified')).toBeVisible()
})

test('the profile is edited, and a refused save keeps the text', async ({control, page}) => {
  await button(page, 'Edit profile').click()
  await expect(button(page, 'Save')).toBeDisabled()
  await field(page, 'Bio').fill('x'.repeat(256))
  await expect(shown(page, 'Bio too long, sorry')).toBeVisible()
  // Enter must not save while the bio is too long. The count of calls at the end would be three if
  // it did.
  await field(page, 'Location').press('Enter')
  await field(page, 'Bio').fill('Charts the tides.')
  await field(page, 'Full name').fill('Alice M. Marlowe')
  await control.fail({code: 'scapinetworkerror', method: 'zarnith.1.user.profileEdit'})
  await button(page, 'Save').click()
  await expect(shown(page, 'You are offline.')).toBeVisible()
  // Only the location is filled after the refused save. The name and the bio must still be in the
  // form, or the second save would not bring them to the profile.
  await field(page, 'Location').fill('Skagen')
  await field(page, 'Location').press('Enter')
  await expect(button(page, 'Save')).toBeHidden()
  for (const text of ['Alice M. Marlowe', 'Charts the tides.', /Skagen/])
    await expect(shown(page, text)).toBeVisible()
  // One call is the refused save by the button, the other the save by Enter.
  expect(await control.calls('zarnith.1.user.profileEdit')).toHaveLength(2)
})

test('the avatar is the part of the picture that was placed in the window', async ({control, page}) => {
  const method = 'zarnith.1.user.uploadUserAvatar'
  const buffer = Buffer.from(readPicture('harbour.png').content)
  // A PNG starts with a signature of 8 bytes, then the length and the name of its first chunk, 4
  // bytes each. The width therefore stands at byte 16 and the height at byte 20, both big-endian.
  const [width, height] = [buffer.readUInt32BE(16), buffer.readUInt32BE(20)]
  // The wait must begin before the click, and is not awaited here: started afterwards, it could
  // miss the event.
  const choosing = page.waitForEvent('filechooser')
  await button(page, 'Edit picture').click()
  await (await choosing).setFiles({buffer, mimeType: 'image/png', name: 'harbour.png'})
  const picture = page.getByLabel('The new avatar').first()
  // The width becomes right only once the picture is loaded, so this also keeps the test from
  // saving or dragging too early.
  await expect(picture.locator('img')).toHaveJSProperty('naturalWidth', width)
  // Who thinks better of another picture keeps this one.
  const choosingAgain = page.waitForEvent('filechooser')
  await button(page, 'Pick a new avatar').click()
  await (await choosingAgain).setFiles([])
  // The refused upload must keep the window open with its picture, since the second save goes on
  // from there.
  await control.fail({code: 'scinputerror', method})
  await button(page, 'Save').click()
  await expect(shown(page, 'This image format is not supported.')).toBeVisible()

  await picture.hover()
  await page.mouse.down()
  // Drags from the middle of the picture to the left edge of the page, in steps so that there are
  // moves to follow. This pulls the picture as far left as it goes, and its right end comes into
  // the window.
  await page.mouse.move(0, 300, {steps: 20})
  await page.mouse.up()
  await button(page, 'Save').click()
  await expect(button(page, 'Save')).toBeHidden()
  // The crop is a square as high as the picture, at first in the middle. A picture of 300 by 200
  // has a margin of 50 and gives 50 to 250, and after the drag 100 to 300. It has to be wider than
  // high for this.
  const margin = (width - height) / 2
  // A precision of -1 accepts a difference of less than 5 pixels, which leaves room for scaling
  // between screen and picture.
  const near = (pixel: number) => expect.closeTo(pixel, -1)
  expect(await control.calls(method)).toMatchObject([
    {params: {crop: {x0: near(margin), x1: near(width - margin), y0: 0, y1: height}}},
    {params: {crop: {x0: near(width - height), x1: width, y0: 0, y1: height}}},
  ])
})
