import {Identify3RowState} from '@/constants/protocol/zarnith1/enums'
import {makeState, noDetails, type Tracker2State} from '@/constants/tracker'
import {makeReducer} from '@/util/make-reducer'

const initialState = makeState()

/** Whom a check is about. Nobody any more, once a newer one has begun. */
const findChecked = (draft: Tracker2State, guiID: string) => {
  for (const details of draft.usernameToDetails.values()) if (details.guiID === guiID) return details
  return undefined
}

export default makeReducer(initialState, {
  'common:resetStore': () => initialState,
  'engine-gen:zarnith1Identify3UiIdentify3UpdateRow': (draft, {payload}) => {
    const {guiID, key, state, value} = payload.params.row
    findChecked(draft, guiID)?.assertions.set(`${key}:${value}`, {
      state: Identify3RowState[state] ?? 'error',
      type: key,
      value,
    })
  },
  'engine-gen:zarnith1Identify3UiIdentify3UpdateUserCard': (draft, {payload}) => {
    const {card, guiID} = payload.params
    const details = findChecked(draft, guiID)
    if (details) Object.assign(details, {bio: card.bio, fullname: card.fullName})
  },
  'tracker2:load': ({usernameToDetails}, {payload: {assertion, guiID}}, stored) => {
    usernameToDetails.set(assertion, {
      ...(stored.usernameToDetails.get(assertion) ?? noDetails),
      assertions: new Map(),
      guiID,
      state: 'checking',
      username: assertion,
    })
  },
  'tracker2:updateResult': (draft, {payload: {guiID, result}}) => {
    const details = findChecked(draft, guiID)
    if (details) details.state = result
  },
})
