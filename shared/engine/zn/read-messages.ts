import {dismissNotificationAsync, getPresentedNotificationsAsync} from 'expo-notifications'

/**
 * For when nothing is unread any more: takes away what tells of messages, and leaves that somebody follows. What the
 * push service has drawn by itself names no type, and may be a message that was read elsewhere.
 */
export const dismissReadMessages = async () => {
  for (const {request} of await getPresentedNotificationsAsync()) {
    const type = request.content.data?.['type']
    if (!type || type === 'chat.newmessage') dismissNotificationAsync(request.identifier)
  }
}
