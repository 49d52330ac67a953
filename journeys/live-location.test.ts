/*
 * Pushes requests to watch the phone's position, first without permission and then with it. The
 * refused watch must show an error and, once cleared, must not stop the second from reporting.
 */
import {keyToConversationID} from '@/constants/chat/ids'
import {UIWatchPositionPerm} from '@/constants/protocol/chat1/enums'
import {conversationWith, openConversation} from './conversations'
import {shown} from './finders'
import {expect, test} from './fixture'

test('a watch that was refused leaves the next one free to follow the phone', async ({
  context,
  control,
  page,
}) => {
  const convID = keyToConversationID(await conversationWith(control, 'bob'))
  const watch = () =>
    control.push('chat.1.chatUi.chatWatchPosition', {convID, perm: UIWatchPositionPerm.always})
  await expect(await openConversation(page, 'bob')).toBeVisible()
  // An empty list leaves the page without geolocation, so the first watch is refused.
  await context.grantPermissions([])
  await watch()
  await expect(shown(page, 'Failed to access location. Unable to acquire location permissions')).toBeVisible()
  await expect(shown(page, 'View App Settings')).toBeVisible()
  await control.push('chat.1.chatUi.chatClearWatch', {})

  await context.grantPermissions(['geolocation'])
  await context.setGeolocation({accuracy: 12.9, latitude: 38.71, longitude: -9.14})
  await watch()
  // The accuracy is sent as a whole number, cut and not rounded: 12.9 becomes 12.
  await expect.poll(control.calls).toContainEqual({
    method: 'chat.1.local.locationUpdate',
    params: {coord: {accuracy: 12, lat: 38.71, lon: -9.14}},
  })
})
