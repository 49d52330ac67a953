import {useState} from 'react'
import {shallowEqual} from 'react-redux'
import {WaitingButton} from '@/common-adapters'
import {createAddToTeam} from '@/constants/actions/teams'
import {getCanPerformByID} from '@/constants/teams/permissions'
import {getDisabledReasonsForRolePicker} from '@/constants/teams/role-picker'
import {getTeamMeta} from '@/constants/teams/selectors'
import {addMemberWaitingKey} from '@/constants/teams/waiting-keys'
import {useDispatch, useSelector} from '@/util/container'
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
  const dispatch = useDispatch()
  const {memberCount} = useSelector(state => getTeamMeta(state, teamID))
  const {manageMembers} = useSelector(state => getCanPerformByID(state, teamID))
  const disabledRoles = useSelector(
    state => getDisabledReasonsForRolePicker(state, teamID, username),
    shallowEqual
  )
  const [isPicking, setPicking] = useState(false)
  const add = (role: Role) => {
    setPicking(false)
    dispatch(createAddToTeam({sendChatNotification: true, teamID, users: [{assertion: username, role}]}))
  }
  return (
    <>
      <NodeLine firstItem={firstItem} node={node} subtitle={describeMemberCount(memberCount)}>
        {manageMembers && (
          <WaitingButton
            small
            label="Add"
            waitingKey={addMemberWaitingKey(teamID, username)}
            onClick={() => setPicking(true)}
          />
        )}
      </NodeLine>
      <FloatingRolePicker
        disabledRoles={disabledRoles}
        open={isPicking}
        onCancel={() => setPicking(false)}
        onConfirm={add}
      />
    </>
  )
}
