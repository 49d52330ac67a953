/*
 * Lays out the settings of one conversation, and decides from its meta and from isPreview which
 * controls appear. The team and channel names and the team's type are boiled down to one entity
 * type, and that word then steers the leave button, the owner of the retention policy, the minimum
 * role and the danger zone. SettingsTab wraps the same panel for use under a tab bar.
 */
import {Box2, Text, WaitingButton} from '@/common-adapters'
import {createLeaveConversation} from '@/constants/actions/chat'
import type {OfConversation} from '@/constants/actions/chat/of-conversation'
import {getMeta, waitingKeyLeaveConversation} from '@/constants/chat'
import {globalMargins} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import {JoinChannel} from '../join-channel'
import {TabList, type TabProps} from '../tab-list'
import {DangerZone} from './danger-zone'
import {MinWriterRole} from './min-writer-role'
import {Notifications} from './notifications'
import {RetentionSwitcher} from './retention'

type PanelProps = OfConversation & {isPreview: boolean}

/**
 * The panel goes in as a single row, so TabList scrolls it as one piece; frame passes the optional
 * header and tab bar through.
 */
export const SettingsTab = ({conversationIDKey, isPreview, ...frame}: TabProps & PanelProps) => (
  <TabList
    {...frame}
    rows={[<SettingsPanel key="settings" conversationIDKey={conversationIDKey} isPreview={isPreview} />]}
  />
)

export const SettingsPanel = ({conversationIDKey, isPreview}: PanelProps) => {
  const dispatch = useDispatch()
  const {channelname, teamID, teamname, teamType} = useSelector(state => getMeta(state, conversationIDKey))
  const inTeam = teamType === 'big' ? 'channel' : 'small team'
  // Both names must be present for a team's conversation: with either one blank it counts as
  // adhoc, whatever its teamType. A small team leaves conversationIDKey undefined for the
  // RetentionSwitcher below, so the policy read and saved there is the team's. A channel passes
  // its key and has a policy of its own.
  const entityType = teamname && channelname ? inTeam : 'adhoc'
  return (
    <Box2 direction="vertical" gap="medium" style={{padding: globalMargins.small}}>
      {isPreview ? (
        <Box2 direction="vertical" gap="tiny">
          <Text center type="BodySmall">
            You are not in this channel.
          </Text>
          <JoinChannel conversationIDKey={conversationIDKey} type="Success" />
        </Box2>
      ) : (
        <Notifications conversationIDKey={conversationIDKey} />
      )}
      {entityType === 'channel' && channelname !== 'general' && !isPreview && (
        <WaitingButton
          fullWidth
          icon="iconfont-leave"
          label="Leave channel"
          mode="Secondary"
          waitingKey={waitingKeyLeaveConversation}
          onClick={() => dispatch(createLeaveConversation({conversationIDKey}))}
        />
      )}
      <Box2 direction="vertical" gap="tiny">
        <Text type="Header">Conversation</Text>
        <RetentionSwitcher
          showSaveIndicator
          conversationIDKey={entityType === 'small team' ? undefined : conversationIDKey}
          entityType={entityType}
          teamID={teamID}
        />
      </Box2>
      {entityType !== 'adhoc' && <MinWriterRole conversationIDKey={conversationIDKey} />}
      <DangerZone conversationIDKey={conversationIDKey} entityType={entityType} />
    </Box2>
  )
}
