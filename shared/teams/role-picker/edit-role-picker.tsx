import {useRef} from 'react'
import {shallowEqual} from 'react-redux'
import {useHeldPage, useLock} from '@/common-adapters'
import {createEditMembership} from '@/constants/actions/teams'
import type {OfTeam} from '@/constants/actions/teams/of-team'
import {getDisabledReasonsForRolePicker} from '@/constants/teams/role-picker'
import type {TeamRoleType} from '@/constants/teams/roles'
import {getTeamDetails} from '@/constants/teams/selectors'
import {niceError} from '@/engine/errors'
import {useSelector} from '@/util/container'
import {useDialogCall} from '@/util/use-dialog-call'
import {FloatingRolePicker, type Role} from '.'

interface Props extends OfTeam {
  onClose: () => void
  onSaved?: (role: Role) => void
  /** The role that they have now, where the team's details may not be loaded. */
  presetRole?: TeamRoleType
  usernames: ReadonlyArray<string>
}

/** Gives members another role, and closes when they have it. */
export const EditRolePicker = ({onClose, onSaved, presetRole, teamID, usernames}: Props) => {
  const {members} = useSelector(state => getTeamDetails(state, teamID))
  const disabledRoles = useSelector(
    state => getDisabledReasonsForRolePicker(state, teamID, usernames),
    shallowEqual
  )
  const [first, ...others] = new Set(usernames.map(username => members.get(username)?.type))
  const chosen = useRef<Role>('reader')
  const {error, submit, waiting} = useDialogCall(
    (role: Role) => {
      chosen.current = role
      return createEditMembership({role, teamID, usernames})
    },
    () => {
      onClose()
      onSaved?.(chosen.current)
    }
  )
  const isShut = useLock(waiting)
  useHeldPage(isShut)
  return (
    <FloatingRolePicker
      open
      disabledRoles={disabledRoles}
      error={niceError(error)}
      presetRole={presetRole ?? (others.length > 0 ? null : first)}
      waiting={waiting}
      onCancel={isShut ? undefined : onClose}
      onConfirm={submit}
    />
  )
}
