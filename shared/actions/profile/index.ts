import {createShowUserProfile} from '@/constants/actions/profile'
import {createClearModals, createNavigateAppend} from '@/constants/actions/route-tree'
import {createShowUser} from '@/constants/actions/tracker'
import {webHost} from '@/constants/web-links'
import {toUserKey} from '@/util/assertions'
import {listenAction} from '@/util/listener'
import openURL from '@/util/open-url'
import {leadAway} from '../lead-away'
import {initOthers} from './others'
import {initOwnProfile} from './own-profile'
import {initPgp} from './pgp'
import {initProofs} from './proofs'

export const initProfile = () => {
  listenAction('profile:showUserProfile', (_state, {payload: {username}}, api) =>
    leadAway(api, () => [
      createClearModals(),
      createNavigateAppend({path: [{props: {username: toUserKey(username)}, selected: 'profile'}]}),
    ])
  )
  listenAction('profile:onClickAvatar', (_state, {payload: {openWebsite, username}}) => {
    if (!username) return
    return openWebsite
      ? openURL(`https://${webHost}/${encodeURIComponent(username)}`)
      : createShowUserProfile({username})
  })
  listenAction(['profile:backToProfile', 'profile:finishRevoking'], ({config: {username}}) => [
    createClearModals(),
    createShowUser({asTracker: false, username}),
  ])

  initOwnProfile()
  initOthers()
  initPgp()
  initProofs()
}
