import {useIsFocused} from '@react-navigation/native'
import {Box} from '@/common-adapters'
import type {RouteOptions} from '@/constants/routes/route-table'
import {useOnceTrue} from '@/util/hooks'
import {Inbox} from './inbox'
import {HeaderNewChatButton} from './new-chat-button'

/** Lists the conversations, once the user has come to see them. */
export const DeferedInner = () => useOnceTrue(useIsFocused()) && <Inbox />

// As wide as the right side, so that the title stays in the middle.
const side = {alignItems: 'flex-end', width: 124} as const

const options: RouteOptions = {
  // It keeps up below a conversation, so that the way back shows no rows that then jump.
  freezeOnBlur: false,
  headerLeft: () => <Box style={side} />,
  headerRight: () => (
    <Box style={side}>
      <HeaderNewChatButton />
    </Box>
  ),
  title: 'Chats',
}
DeferedInner.navigationOptions = options
