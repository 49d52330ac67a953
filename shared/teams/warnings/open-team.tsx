/*
 * Asks before a team is opened to everyone or closed, with wording chosen by the route's
 * isOpenTeam, and does nothing to the team itself: the change is whatever onConfirm from the route
 * does. Both buttons end in leave, which closes the modals.
 */
import {Icon} from '@/common-adapters'
import {createClearModals} from '@/constants/actions/route-tree'
import type {ScreenProps} from '@/constants/routes/route-table'
import {useDispatch} from '@/util/container'
import {useSafeCallback} from '@/util/hooks'
import {AcknowledgedWarning} from './acknowledged'

export const OpenTeamWarning = ({route}: ScreenProps<'openTeamWarning'>) => {
  const {isOpenTeam, onConfirm, teamname} = route.params
  const dispatch = useDispatch()
  // Clears the modals before it runs the callback. Cancelling passes none, so then it just closes.
  const leave = useSafeCallback(
    (then?: () => void) => {
      dispatch(createClearModals())
      then?.()
    },
    {onlyOnce: true}
  )
  return (
    <AcknowledgedWarning
      consequence={
        isOpenTeam
          ? 'anyone will be able to join this team.'
          : 'members will only be able to join through adds or invites.'
      }
      footnote="Subteams will not be affected."
      header={<Icon type="icon-illustration-teams-216" />}
      question={`Make ${teamname} into ${isOpenTeam ? 'an open' : 'a closed'} team?`}
      onCancel={() => leave()}
      onConfirm={() => leave(onConfirm)}
    >
      {`You are about to make this team ${isOpenTeam ? 'publicly visible. Anyone will be able to join this team.' : 'private.'}`}
    </AcknowledgedWarning>
  )
}
