import {createClearModals, createNavigateAppend} from '@/constants/actions/route-tree'
import {listenAction} from '@/util/listener'

export const initProfile = () => {
  listenAction('profile:showUserProfile', (_state, {payload: {username}}) => [
    createClearModals(),
    createNavigateAppend({path: [{props: {username}, selected: 'profile'}]}),
  ])
}
