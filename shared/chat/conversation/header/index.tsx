/*
 * Builds the header options of a conversation's screen: a back button with a count, the title, and
 * buttons for search and info. The route's params supply the conversation's id, which is handed
 * down to all three parts. The parts then read the store or dispatch by that id themselves.
 */
import {useNavigation} from '@react-navigation/native'
import type {ComponentProps} from 'react'
import {Keyboard} from 'react-native'
import {BackButton, Box2, Icon, useTimeout} from '@/common-adapters'
import {createShowInfoPanel, createToggleThreadSearch} from '@/constants/actions/chat'
import {type ConversationIDKey, isValidConversationIDKey} from '@/constants/chat'
import type {RouteOptions, ScreenProps} from '@/constants/routes/route-table'
import {tabRoots} from '@/constants/tabs'
import {useDispatch, useEvent, useSelector} from '@/util/container'
import {HeaderBranchContainer} from './titles'

interface Props {
  conversationIDKey: ConversationIDKey
}

/** The way back to the inbox, with what is new there. */
const BadgeHeaderLeftArray = ({conversationIDKey, ...button}: Props & ComponentProps<typeof BackButton>) => {
  // The count shows only if the stack's first route is the inbox; above another root the button
  // gets 0.
  const isAboveInbox = useNavigation().getState()?.routes[0]?.name === tabRoots['tabs.chatTab']
  // Leaves out the conversation on view: with counts of 2 here and 3 and 1 elsewhere, the sum is
  // 4.
  const others = useSelector(({chat2}) => {
    let sum = 0
    for (const [key, count] of chat2.badgeMap) if (key !== conversationIDKey) sum += count
    return sum
  })
  return <BackButton {...button} badgeNumber={isAboveInbox ? others : 0} />
}

const HeaderAreaRight = ({conversationIDKey}: Props) => {
  const dispatch = useDispatch()
  // A conversation that is being made gets its id while its header is on view.
  const toggle = useEvent(() => dispatch(createToggleThreadSearch({conversationIDKey})))
  // The input's keyboard has to be gone before the search asks for its own.
  const toggleSearchSoon = useTimeout(toggle, 100)
  // The keyboard is dismissed at once, and the search toggles 100 ms later.
  const toggleSearch = () => {
    Keyboard.dismiss()
    toggleSearchSoon()
  }
  // Without a valid id this yields false, which React draws as nothing, so neither action can be
  // sent for such a conversation.
  return (
    isValidConversationIDKey(conversationIDKey) && (
      <Box2 direction="horizontal">
        <Icon hint="Search this conversation" padding="tiny" type="iconfont-search" onClick={toggleSearch} />
        <Icon
          hint="Conversation info"
          padding="tiny"
          type="iconfont-info"
          onClick={() => dispatch(createShowInfoPanel({conversationIDKey, show: true}))}
        />
      </Box2>
    )
  )
}

export const headerNavigationOptions = ({
  params: {conversationIDKey},
}: ScreenProps<'chatConversation'>['route']): RouteOptions => ({
  headerLeft: ({tintColor}) => (
    <BadgeHeaderLeftArray conversationIDKey={conversationIDKey} iconColor={tintColor} />
  ),
  headerRight: () => <HeaderAreaRight conversationIDKey={conversationIDKey} />,
  headerTitle: () => <HeaderBranchContainer conversationIDKey={conversationIDKey} />,
})
