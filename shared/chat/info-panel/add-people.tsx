import {Button, useMenu} from '@/common-adapters'
import type {OfConversation} from '@/constants/actions/chat/of-conversation'
import {createStartAddMembersWizard} from '@/constants/actions/teams'
import type {TeamID} from '@/constants/teams/ids'
import {useDispatch} from '@/util/container'
import {useNavigate} from '@/util/use-navigate'

interface Props extends OfConversation {
  isAdmin: boolean
  isGeneralChannel: boolean
  teamID: TeamID
}

export const AddPeople = ({conversationIDKey, isAdmin, isGeneralChannel, teamID}: Props) => {
  const dispatch = useDispatch()
  const {open} = useNavigate()
  const toTeam = () => dispatch(createStartAddMembersWizard({teamID}))
  const toChannel = () => open({props: {conversationIDKey, teamID}, selected: 'chatAddToChannel'})
  const {popup, toggleShowingPopup} = useMenu(() => ({
    items: [
      {icon: 'iconfont-people', onClick: toTeam, title: 'To team'},
      {icon: 'iconfont-hash', onClick: toChannel, title: 'To channel'},
    ],
  }))
  if (isGeneralChannel) return <Button fullWidth label="Add people to team" onClick={toTeam} />
  if (!isAdmin) return <Button fullWidth label="Add members to channel" onClick={toChannel} />
  return (
    <>
      <Button fullWidth label="Add people..." onClick={toggleShowingPopup} />
      {popup}
    </>
  )
}
