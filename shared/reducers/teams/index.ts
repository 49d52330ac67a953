/*
 * Puts the handlers for the teams state together into one reducer. Each group comes from its own
 * module and works on the same state, so an action type belongs in one group. Resetting the store
 * hands back the very state that the reducer started with.
 */
import {makeState} from '@/constants/teams/state'
import {joinUnique} from '@/util/join-unique'
import {type Handlers, makeReducer} from '@/util/make-reducer'
import {teamBuilderReducerCreator} from '../team-building'
import {addingPeople} from './adding-people'
import {channels} from './channels'
import {details} from './details'
import {invites} from './invites'
import {joining} from './joining'
import {list} from './list'
import {newTeam} from './new-team'
import {news} from './news'
import {selections} from './selections'
import {settings} from './settings'
import {tree} from './tree'

const initialState = makeState()

export default makeReducer(
  initialState,
  joinUnique<Handlers<typeof initialState>>(
    {'common:resetStore': () => initialState},
    addingPeople,
    channels,
    details,
    invites,
    joining,
    list,
    newTeam,
    news,
    selections,
    settings,
    teamBuilderReducerCreator('teams'),
    tree
  )
)
