/*
 * Follows the actions of `openFeedback` through the app's navigation for a user who is logged in.
 */
import {openChat} from '@/actions/chat/testing'
import {createNavigateAppend} from '@/constants/actions/route-tree'
import {getVisiblePath} from '@/router-v2/navigation'
import {openFeedback} from './open-feedback'

test('the form opens on the tab of settings, in place of a modal', async () => {
  jest.useFakeTimers()
  const {go} = await openChat()
  await go(createNavigateAppend({path: ['settingsPushPrompt']}))
  // Three actions in order: the modals close, the tab switches, then the form is added.
  await go(...openFeedback(true, 'Oh no, a bug!'))
  expect(getVisiblePath().map(({name}) => name)).toEqual([
    'loggedIn',
    'tabs.settingsTab',
    'settingsRoot',
    'settingsTabs.feedbackTab',
  ])
})
