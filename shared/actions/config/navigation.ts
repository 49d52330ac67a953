import {dispatchOldAction, navigatingTypes} from '@/router-v2/dispatch-old-action'
import {listenAction} from '@/util/listener'

/** Whoever wants to navigate dispatches an action; only this hands it to the screens. */
export const initNavigation = () => {
  listenAction(navigatingTypes, (_state, action, {place}) => dispatchOldAction(action, place))
}
