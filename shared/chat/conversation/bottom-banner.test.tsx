/*
 * Tests which banner stands under a conversation and how its invitation goes out. Sending text
 * messages and the share sheet are mocked, so the tests see what would be handed to the phone.
 */
import {fireEvent, render, screen} from '@testing-library/react-native'
import {Provider} from 'react-redux'
import {openTalk, wait} from '@/actions/chat/testing'
import {createSetParticipants} from '@/constants/actions/chat'
import {createUpdateBrokenState} from '@/constants/actions/users'
import {noParticipantInfo} from '@/constants/chat'
import {openSMS} from '@/platform/sms'
import {showShareActionSheet} from '@/util/share-and-save'
import {BannerContainer} from './bottom-banner'

jest.mock('@/platform/sms')
jest.mock('@/util/share-and-save')

/**
 * Written without a plus, which both the name on the banner and the number for the text message
 * are expected to gain.
 */
const phone = '442079460123@phone'
const invitation =
  'I sent you encrypted messages on Zarnith. You can install it here: https://zarnith.app/phone-app'

/**
 * Sets the participants before drawing: alice and bob have accounts, and the names passed in are
 * added as those who have none.
 */
const openBanner = async (...absent: ReadonlyArray<string>) => {
  jest.useFakeTimers()
  const talk = await openTalk('bob')
  const {conversationIDKey, go, store} = talk
  const participants = {...noParticipantInfo, all: ['alice', 'bob', ...absent]}
  await go(createSetParticipants({participants: [{conversationIDKey, participants}]}))
  render(
    <Provider store={store}>
      <BannerContainer conversationIDKey={conversationIDKey} />
    </Provider>
  )
  return talk
}

test('somebody without an account is invited by a text message, where the phone can send one', async () => {
  const {error} = await openBanner(phone)
  // The refusal has to end in the conversation's error, not in an unhandled rejection.
  jest.mocked(openSMS).mockRejectedValue(new Error('SMS not available'))
  expect(screen.getByText('Last step: summon +44 20 7946 0123!')).toBeOnTheScreen()
  fireEvent.press(screen.getByText('Send install link'))
  await wait()
  expect(openSMS).toHaveBeenCalledWith(['+442079460123'], invitation)
  expect(error()).toBe('Failed to send the install link. No text message can be sent from this phone.')
  fireEvent.press(screen.getByText('Dismiss'))
  expect(screen.toJSON()).toBeNull()
})

test('several are invited through another app, but broken proofs come first', async () => {
  // With two people there is no single number to write to, so the share sheet is expected, though
  // one of them has a phone.
  const {go} = await openBanner(phone, '[erin@example.org]@email')
  expect(screen.getByText('Last step: summon these 2 people!')).toBeOnTheScreen()
  fireEvent.press(screen.getByText('Send install link'))
  expect(showShareActionSheet).toHaveBeenCalledWith({message: invitation, mimeType: 'text/plain'})
  // The banner about proofs takes the place of the invitation, so its "Dismiss" must be gone.
  await go(createUpdateBrokenState({newlyBroken: ['bob'], newlyFixed: []}))
  expect(screen.getByText(/proofs have changed/)).toBeOnTheScreen()
  expect(screen.queryByText('Dismiss')).toBeNull()
})
