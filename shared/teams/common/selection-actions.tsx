import {useState} from 'react'
import {Button} from '@/common-adapters'
import type {OfTeam} from '@/constants/actions/teams/of-team'
import type {ConversationIDKey} from '@/constants/chat/ids'
import {canRemoveMember, isLastOwner} from '@/constants/teams/permissions'
import {getDisabledReasonsForRolePicker} from '@/constants/teams/role-picker'
import {getTeamChannelInfo, isBigTeam} from '@/constants/teams/selectors'
import {useSelector} from '@/util/container'
import {useNavigate} from '@/util/use-navigate'
import {EditRolePicker} from '../role-picker/edit-role-picker'

interface Props extends OfTeam {
  usernames: ReadonlyArray<string>
}

const EditRoleButton = ({teamID, usernames}: Props) => {
  const reason = useSelector(state => getDisabledReasonsForRolePicker(state, teamID, usernames).admin)
  const [isOpen, setOpen] = useState(false)
  return (
    <>
      <Button
        fullWidth
        disabled={!!reason}
        label="Edit role"
        mode="Secondary"
        tooltip={reason}
        onClick={() => setOpen(true)}
      />
      {isOpen && <EditRolePicker teamID={teamID} usernames={usernames} onClose={() => setOpen(false)} />}
    </>
  )
}

const AddToChannelsButton = (props: Props) => {
  const {open} = useNavigate()
  return (
    <Button
      fullWidth
      label="Add to channels"
      mode="Secondary"
      onClick={() => open({props, selected: 'teamAddToChannels'})}
    />
  )
}

export const TeamMembersActions = ({teamID, usernames}: Props) => {
  const {open} = useNavigate()
  const isBig = useSelector(state => isBigTeam(state, teamID))
  const mayRemove = useSelector(
    state =>
      !isLastOwner(state, teamID, usernames) &&
      usernames.every(username => canRemoveMember(state, teamID, username))
  )
  return (
    <>
      {isBig && <AddToChannelsButton teamID={teamID} usernames={usernames} />}
      <EditRoleButton teamID={teamID} usernames={usernames} />
      <Button
        fullWidth
        disabled={!mayRemove}
        label="Remove from team"
        tooltip={mayRemove ? undefined : 'Only owners remove an owner, and one has to stay.'}
        type="Danger"
        onClick={() => open({props: {members: usernames, teamID}, selected: 'teamReallyRemoveMember'})}
      />
    </>
  )
}

export const ChannelMembersActions = ({
  conversationIDKey,
  teamID,
  usernames,
}: Props & {conversationIDKey: ConversationIDKey}) => {
  const {open} = useNavigate()
  const {channelname} = useSelector(state => getTeamChannelInfo(state, teamID, conversationIDKey))
  const remove = () =>
    open({props: {conversationIDKey, members: usernames, teamID}, selected: 'teamReallyRemoveChannelMember'})
  return (
    <>
      <AddToChannelsButton teamID={teamID} usernames={usernames} />
      <EditRoleButton teamID={teamID} usernames={usernames} />
      {channelname !== 'general' && (
        <Button fullWidth label="Remove from channel" type="Danger" onClick={remove} />
      )}
    </>
  )
}

export const TeamChannelsActions = ({teamID}: OfTeam) => {
  const {open} = useNavigate()
  return (
    <Button
      fullWidth
      label="Delete"
      type="Danger"
      onClick={() => open({props: {teamID}, selected: 'teamDeleteChannel'})}
    />
  )
}
