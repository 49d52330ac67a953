import {act, fireEvent, screen} from '@testing-library/react-native'
import {renderInClient} from '@/common-adapters/testing'
import {createGlobalError} from '@/constants/actions/config'
import {FailureElsewhere} from '@/constants/chat/failed-to'
import {UIParticipantType} from '@/constants/protocol/chat1'
import {GlobalError} from './global-error'
import {wait} from './testing'

test('a failure in a conversation says with whom, also once it is opened', async () => {
  jest.useFakeTimers()
  const {service, store} = await renderInClient(<GlobalError />)
  const participants = ['alice', '[ann@x.org]@email', '442079460123@phone'].map(assertion => ({
    assertion,
    inConvName: true,
    type: UIParticipantType.user,
  }))
  service.tell('chat.1.NotifyChat.chatParticipantsInfo', {participants: {talk: participants}})
  act(() => {
    store.dispatch(
      createGlobalError({globalError: new FailureElsewhere('talk', 'Failed to react. Not now.')})
    )
  })
  await wait()
  const told = /^ann@x\.org, \+44 20 7946 0123: Failed to react\. Not now\./
  expect(screen.getByText(told)).toBeOnTheScreen()
  fireEvent.press(screen.getByText(/An error occurred/))
  expect(screen.getByText(told)).toHaveTextContent(/global-error\.test/)
})
