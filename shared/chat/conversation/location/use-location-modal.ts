import {useModalHeaderTitleAndCancel} from '@/common-adapters'
import {createMessageSend} from '@/constants/actions/chat'
import {createClearModals} from '@/constants/actions/route-tree'
import type {ConversationIDKey} from '@/constants/chat'
import type {Coordinate} from '@/constants/protocol/calls/chat-records'
import {dimensionWidth} from '@/styles'
import {useDispatch, useSafeCallback, useSelector} from '@/util/container'
import {HiddenString} from '@/util/hidden-string'

/** What both screens with a map need. */
export const useLocationModal = (conversationIDKey: ConversationIDKey) => {
  const dispatch = useDispatch()
  const address = useSelector(({config}) => config.httpSrvAddress)
  const token = useSelector(({config}) => config.httpSrvToken)
  const close = () => dispatch(createClearModals())
  return {
    close,
    header: useModalHeaderTitleAndCancel('Location', close),
    /** The service draws it as wide as the window, with the user's mark in the middle. */
    mapOf: ({lat, lon}: Coordinate, height: number, username: string) =>
      `http://${address}/map?lat=${lat}&lon=${lon}&width=${Math.ceil(dimensionWidth)}&height=${Math.ceil(height)}&username=${username}&token=${token}`,
    /** Sharing is begun and ended by messages, which the service understands. */
    sendCommand: useSafeCallback(
      (command: string) => {
        close()
        dispatch(createMessageSend({conversationIDKey, text: new HiddenString(command)}))
      },
      {onlyOnce: true}
    ),
  }
}
