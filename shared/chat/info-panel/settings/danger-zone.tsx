import {shallowEqual} from 'react-redux'
import {Button, WaitingButton} from '@/common-adapters'
import {createHideConversation, createUnhideConversation} from '@/constants/actions/chat'
import type {OfConversation} from '@/constants/actions/chat/of-conversation'
import {getMeta, getParticipantInfo, isAssertion, waitingKeyConvStatusChange} from '@/constants/chat'
import {hiddenStatuses} from '@/constants/chat/hidden-statuses'
import {getCanPerformByID} from '@/constants/teams/permissions'
import {useDispatch, useSelector} from '@/util/container'
import {useNavigate} from '@/util/use-navigate'
import type {RetentionEntityType} from './retention/policies'
import {Setting} from './setting'

export const DangerZone = ({
  conversationIDKey,
  entityType,
}: OfConversation & {entityType: RetentionEntityType}) => {
  const dispatch = useDispatch()
  const {open} = useNavigate()
  const {cannotWrite, status, teamID, teamname} = useSelector(state => getMeta(state, conversationIDKey))
  const mayClear = useSelector(
    state => !teamname || (getCanPerformByID(state, teamID).deleteChatHistory && !cannotWrite)
  )
  const others = useSelector(
    state => getParticipantInfo(state, conversationIDKey).name.filter(name => name !== state.config.username),
    shallowEqual
  )
  if (!mayClear && entityType === 'channel') return null

  const isHidden = hiddenStatuses.has(status)
  const clear = () => open({props: {conversationIDKey}, selected: 'chatDeleteHistoryWarning'})
  const hide = () => dispatch(createHideConversation({conversationIDKey}))
  const unhide = () => dispatch(createUnhideConversation({conversationIDKey}))
  const block = () => {
    const props = {blockUserByDefault: true, convID: conversationIDKey, others, team: teamname}
    open({props, selected: 'chatBlockingModal'})
  }
  return (
    <Setting title="Danger zone">
      {mayClear && (
        <Button fullWidth label="Clear entire conversation" mode="Secondary" type="Danger" onClick={clear} />
      )}
      {entityType === 'adhoc' && (
        <Button
          fullWidth
          icon="iconfont-remove"
          label="Block"
          type="Danger"
          onClick={others.every(isAssertion) ? hide : block}
        />
      )}
      {entityType !== 'channel' && (
        <WaitingButton
          fullWidth
          icon="iconfont-unhide"
          label={isHidden ? 'Unhide this conversation' : 'Hide this conversation'}
          mode="Secondary"
          type="Danger"
          waitingKey={waitingKeyConvStatusChange(conversationIDKey)}
          onClick={isHidden ? unhide : hide}
        />
      )}
    </Setting>
  )
}
