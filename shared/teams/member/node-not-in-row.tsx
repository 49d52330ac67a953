/*
 * Draws a team that the person is not in, with an "Add" button for those who may manage its
 * members. The button opens a role picker, and confirming a role sends the request that adds the
 * person.
 */
import {useState} from 'react'
import {shallowEqual} from 'react-redux'
import {Button, ErrorBanner} from '@/common-adapters'
import {createAddToTeam} from '@/constants/actions/teams'
import {getCanPerformByID} from '@/constants/teams/permissions'
import {getDisabledReasonsForRolePicker} from '@/constants/teams/role-picker'
import {getTeamMeta} from '@/constants/teams/selectors'
import {useSelector} from '@/util/container'
import {useCall} from '@/util/use-call'
import {describeMemberCount} from '@/util/words'
import {FloatingRolePicker, type Role} from '../role-picker'
import {NodeLine} from './node-line'
import type {MembershipNode} from './use-memberships'

interface Props {
  firstItem: boolean
  node: MembershipNode
  username: string
}

export const NodeNotInRow = ({firstItem, node, username}: Props) => {
  const {teamID} = node
  const {memberCount} = useSelector(state => getTeamMeta(state, teamID))
  const {manageMembers} = useSelector(state => getCanPerformByID(state, teamID))
  // The reasons are compared entry by entry, so a freshly built object with equal content causes
  // no new render.
  const disabledRoles = useSelector(
    state => getDisabledReasonsForRolePicker(state, teamID, username),
    shallowEqual
  )
  const [isPicking, setPicking] = useState(false)
  // The role is known only at confirmation, so the action is built from it then. The user list
  // holds just this one person, and a chat notification is asked for.
  const {error, submit, waiting} = useCall((role: Role) =>
    createAddToTeam({sendChatNotification: true, teamID, users: [{assertion: username, role}]})
  )
  // The picker is closed before the request goes out, so progress shows on the "Add" button and an
  // error below the line.
  const add = (role: Role) => {
    setPicking(false)
    submit(role)
  }
  return (
    <>
      <NodeLine firstItem={firstItem} node={node} subtitle={describeMemberCount(memberCount)}>
        {manageMembers && <Button small label="Add" waiting={waiting} onClick={() => setPicking(true)} />}
      </NodeLine>
      <ErrorBanner error={error} />
      <FloatingRolePicker
        disabledRoles={disabledRoles}
        open={isPicking}
        onCancel={() => setPicking(false)}
        onConfirm={add}
      />
    </>
  )
}
