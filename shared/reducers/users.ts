import {makeState, type UserInfo, type UsersState} from '@/constants/users'
import {makeReducer} from '@/util/make-reducer'

const initialState = makeState()

/** Most of what comes is known already, so only what differs touches the working copy. */
const update = <Field extends keyof UserInfo>(
  draft: UsersState,
  stored: UsersState,
  username: string,
  field: Field,
  value: UserInfo[Field]
) => {
  const info = stored.infoMap.get(username)
  if (info?.[field] !== value) draft.infoMap.set(username, {...info, [field]: value})
}

export default makeReducer(initialState, {
  'common:resetStore': () => initialState,
  'teams:setMembers': (draft, {payload}, stored) => {
    for (const [username, {fullName}] of payload.members)
      update(draft, stored, username, 'fullname', fullName)
  },
  'users:updateBrokenState': (draft, {payload}, stored) => {
    for (const username of payload.newlyBroken) update(draft, stored, username, 'broken', true)
    for (const username of payload.newlyFixed) update(draft, stored, username, 'broken', undefined)
  },
  'users:updateFullnames': (draft, {payload}, stored) => {
    for (const [username, fullname] of Object.entries(payload.usernameToFullname))
      update(draft, stored, username, 'fullname', fullname)
  },
})
