/*
 * Builds the settings reducer by joining the handler tables of the neighbouring modules with the
 * store reset. The tables share one state type, so a handler may edit fields that another table
 * also uses.
 */
import {makeState} from '@/constants/settings/state'
import {joinUnique} from '@/util/join-unique'
import {type Handlers, makeReducer} from '@/util/make-reducer'
import {emails, phones} from './addresses'
import {advanced} from './advanced'
import {contacts} from './contacts'
import {invites} from './invites'
import {password} from './password'
import {chat, notifications} from './preferences'

const initialState = makeState()

export default makeReducer(
  initialState,
  joinUnique<Handlers<typeof initialState>>(
    {'common:resetStore': () => initialState},
    advanced,
    chat,
    contacts,
    emails,
    invites,
    notifications,
    password,
    phones
  )
)
