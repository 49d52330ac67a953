import type {ActionType} from '@/constants/actions'
import type {RootState} from '@/reducers'
import type {ListenerApi} from '@/util/listener'

/** Waits until something holds, which may change with each action of the types. False: the user has left. */
export const until = async (
  {getState, take}: ListenerApi,
  {config: {username}}: RootState,
  holds: () => boolean,
  ...types: ReadonlyArray<ActionType>
) => {
  const isSameUser = () => getState().config.username === username
  while (isSameUser() && !holds())
    await take(action => action.type === 'common:resetStore' || types.some(type => type === action.type))
  return isSameUser()
}
