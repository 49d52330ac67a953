/*
 * Asks before the user leaves a team, with a choice to block it as well. If the store says that
 * the user is its last owner, a notice takes the place of the question and offers deleting the
 * team instead. That is checked on every render, so the two can change places while the dialog is
 * open. The details are loaded by the outer component and handed to the notice, which shows their
 * progress until they arrive.
 */
import {useState} from 'react'
import {Avatar, Box2, Checkbox, ConfirmModal, footerWith, Modal, Text} from '@/common-adapters'
import {createLeaveTeam} from '@/constants/actions/teams'
import type {OfTeam} from '@/constants/actions/teams/of-team'
import type {ScreenProps} from '@/constants/routes/route-table'
import {isLastOwner} from '@/constants/teams/permissions'
import {getTeamMeta} from '@/constants/teams/selectors'
import {globalMargins, globalStyles} from '@/styles'
import {useSelector} from '@/util/container'
import {useDialogCall} from '@/util/use-dialog-call'
import {useNavigate} from '@/util/use-navigate'
import {LoadingRow} from '../common/loading-row'
import {useTeamsSubscribe} from '../use-subscriptions'
import {type TeamLoad, useTeamDetails} from '../use-team-details'
import {Marked} from './marked'
import {useKnownTeam} from './use-known-team'

/**
 * Holds the verdict back until the details are there; meanwhile its button says 'Cancel' rather
 * than 'Got it'.
 */
const LastOwner = ({team, teamID}: OfTeam & {team: TeamLoad}) => {
  const {close, replace} = useNavigate()
  const {teamname} = useSelector(state => getTeamMeta(state, teamID))
  // Replaces this dialog instead of opening on top, so closing the delete dialog doesn't lead back
  // to this notice.
  const turnToDeleting = () => replace({props: {teamID}, selected: 'teamDeleteTeam'})
  return (
    <Modal footer={footerWith({label: team.details ? 'Got it' : 'Cancel', onClick: close, type: 'Dim'})}>
      <Box2
        centerChildren
        direction="vertical"
        gap="small"
        style={{flexGrow: 1, padding: globalMargins.medium}}
      >
        {team.details ? (
          <>
            <Marked icon="iconfont-leave">
              <Avatar isTeam size={96} teamname={teamname} />
            </Marked>
            <Text
              center
              type="Header"
            >{`You can't leave the ${teamname} team because you're the only owner.`}</Text>
            <Text center type="Body">
              {`You'll have to add another user as an owner before you can leave ${teamname}. Or, you can `}
              <Text type="BodyPrimaryLink" onClick={turnToDeleting}>
                {'delete the\u00a0team'}
              </Text>
              .
            </Text>
          </>
        ) : (
          <LoadingRow {...team} />
        )}
      </Box2>
    </Modal>
  )
}

export const ReallyLeaveTeam = ({route}: ScreenProps<'teamReallyLeaveTeam'>) => {
  const {teamID} = route.params
  useTeamsSubscribe()
  const team = useTeamDetails(teamID)
  const {close} = useNavigate()
  // The action goes by name, so the name has to outlast the team's place in the list; as long as
  // none is known, confirming is off.
  const {isOpen, teamname} = useKnownTeam(teamID)
  const isLast = useSelector(state => isLastOwner(state, teamID))
  // Kept above the early return, as hooks must be, so the tick also survives a switch to the
  // notice and back.
  const [permanent, setPermanent] = useState(false)
  // Having left takes the user away from here.
  const {error, submit, waiting} = useDialogCall(
    () => createLeaveTeam({permanent, teamname}),
    () => {}
  )
  if (isLast) return <LastOwner team={team} teamID={teamID} />
  return (
    <ConfirmModal
      confirmText="Leave team"
      content={
        <Checkbox
          checked={permanent}
          label="Block this team"
          labelSubtitle="Future attempts by admins to add you to the team will be ignored."
          style={globalStyles.fullWidth}
          onCheck={setPermanent}
        />
      }
      description={`You will lose access to all the team chats and folders${isOpen ? '' : ', and you won’t be able to get back unless an admin invites you'}.`}
      error={error}
      header={
        <Marked icon="iconfont-leave">
          <Avatar isTeam size={64} teamname={teamname} />
        </Marked>
      }
      onConfirmDeactivated={!teamname}
      prompt={`Leave ${teamname}?`}
      waiting={waiting}
      onCancel={close}
      onConfirm={() => submit()}
    />
  )
}
