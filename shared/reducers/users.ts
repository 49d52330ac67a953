/*
 * Gathers what several kinds of action tell about users into one map by username, and block states
 * into a second one. Writes to the first map go through update, which compares with the stored
 * state and changes the draft.
 */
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
  // This reads stored and not the draft, so a second field set for the same user within one action
  // would drop the first. Each handler below therefore sets a single field.
  const info = stored.infoMap.get(username)
  // For an unknown user a value of undefined equals the missing field, so no entry is made.
  if (info?.[field] !== value) draft.infoMap.set(username, {...info, [field]: value})
}

export default makeReducer(initialState, {
  'common:resetStore': () => initialState,
  'config:setAccounts': (draft, {payload}, stored) => {
    // An account without a full name leaves a known name as it is.
    for (const {fullname, username} of payload.configuredAccounts)
      if (fullname) update(draft, stored, username, 'fullname', fullname)
  },
  'team-building:searchResultsLoaded': (draft, {payload}, stored) => {
    // Only these are called by their own name, and not by the address book's or by what was typed.
    for (const {prettyName, serviceId, username} of payload.users)
      if (serviceId === 'zarnith' && !stored.infoMap.get(username)?.fullname)
        update(draft, stored, username, 'fullname', prettyName)
  },
  'teams:setMembers': (draft, {payload}, stored) => {
    for (const [username, {fullName}] of payload.members)
      update(draft, stored, username, 'fullname', fullName)
  },
  'tracker2:updateFollows': (draft, {payload: {followers = [], following = []}}, stored) => {
    for (const people of [followers, following])
      for (const {fullname, username} of people) update(draft, stored, username, 'fullname', fullname)
  },
  'users:updateBio': (draft, {payload: {userCard, username}}, stored) =>
    update(draft, stored, username, 'bio', userCard.bioDecorated),
  'users:updateBlockState': ({blockMap}, {payload}) => {
    // The keys are in lower case here, unlike those of infoMap, so look names up in the same form.
    for (const {chatBlocked, followBlocked, username} of payload.blocks)
      blockMap.set(username.toLowerCase(), {chatBlocked, followBlocked})
  },
  'users:updateBrokenState': (draft, {payload: {newlyBroken, newlyFixed}}, stored) => {
    // A name in both lists ends as broken. A fixed user gets undefined instead of false, which
    // equals the field of a user never marked.
    for (const username of [...newlyFixed, ...newlyBroken])
      update(draft, stored, username, 'broken', newlyBroken.includes(username) || undefined)
  },
  'users:updateFullnames': (draft, {payload}, stored) => {
    for (const [username, fullname] of Object.entries(payload.usernameToFullname))
      update(draft, stored, username, 'fullname', fullname)
  },
})
