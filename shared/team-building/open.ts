import {createNavigateAppend} from '@/constants/actions/route-tree'

/** Opens the search for people to talk to. */
export const appendNewChatBuilder = () =>
  createNavigateAppend({
    path: [{props: {namespace: 'chat2', title: 'New chat'}, selected: 'chatNewChat'}],
  })
