/*
 * Shows how long messages live in a conversation or a team, and lets those with the permission
 * change it. The team's policy is loaded for anything but an adhoc chat, and the setting is read
 * from and saved to either the conversation or the team, depending on whether a conversation key
 * came in. Until a team's policy is known neither the picker nor the explanation is drawn, since
 * both need it to word an inherited policy.
 */
import type {StyleProp, ViewStyle} from 'react-native'
import {LoadFailed, ProgressIndicator, Text} from '@/common-adapters'
import {createSetConvRetentionPolicy} from '@/constants/actions/chat'
import {createGetTeamRetentionPolicy, createSaveTeamRetentionPolicy} from '@/constants/actions/teams'
import {type ConversationIDKey, getConversationRetentionPolicy} from '@/constants/chat'
import type {TeamID} from '@/constants/teams/ids'
import {getCanPerformByID} from '@/constants/teams/permissions'
import {retentionPolicies} from '@/constants/teams/retention'
import {getTeamRetentionPolicyByID} from '@/constants/teams/selectors'
import {useSelector} from '@/util/container'
import {useConfirmedSetting} from '@/util/use-confirmed-setting'
import {useLoadAction} from '@/util/use-load-action'
import {Setting} from '../setting'
import {RetentionPicker} from './picker'
import {policyToExplanation, type RetentionEntityType} from './policies'

interface Props {
  containerStyle?: StyleProp<ViewStyle>
  /** For "adhoc" and "channel". Without it the policy is the team's. */
  conversationIDKey?: ConversationIDKey
  entityType: RetentionEntityType
  showSaveIndicator?: boolean
  teamID: TeamID
}

/** "Message deletion": how long messages live, and the choice for those who may change that. */
export const RetentionSwitcher = ({
  containerStyle,
  conversationIDKey,
  entityType,
  showSaveIndicator,
  teamID,
}: Props) => {
  const isInTeam = entityType !== 'adhoc'
  // Undefined for an adhoc chat, which has no team default, and also for a team whose policy has
  // not arrived; isMissing tells the two apart.
  const teamPolicy = useSelector(state => (isInTeam ? getTeamRetentionPolicyByID(state, teamID) : undefined))
  // Outside a team no permission is asked for, so an adhoc chat gets the picker.
  const canSetPolicy = useSelector(state => !isInTeam || getCanPerformByID(state, teamID).setRetentionPolicy)
  const isMissing = isInTeam && !teamPolicy
  // A change is told only to members of the team's channels who are connected, so a known policy may be old.
  const load = useLoadAction(isInTeam && createGetTeamRetentionPolicy({teamID}), teamID)
  // Reading and saving must branch on the same key, or the confirmation would look for the new
  // value in another place than it was saved to. For a team whose policy is missing, policyRetain
  // keeps the value defined, and content returns before it could be shown as fact.
  const {error, saving, set, value} = useConfirmedSetting(
    state =>
      conversationIDKey
        ? getConversationRetentionPolicy(state, conversationIDKey)
        : (getTeamRetentionPolicyByID(state, teamID) ?? retentionPolicies.policyRetain),
    policy =>
      conversationIDKey
        ? createSetConvRetentionPolicy({conversationIDKey, policy})
        : createSaveTeamRetentionPolicy({policy, teamID})
  )

  const content = () => {
    // Both checks ask for isMissing first, so a policy already known stays on screen during a
    // reload and after a failed one.
    if (isMissing && load.loading) return <ProgressIndicator style={{alignSelf: 'flex-start', height: 40}} />
    // No policy and no load under way: the load may have failed, or ended without leaving a
    // policy, and the second case has no error of its own to show.
    if (isMissing)
      return (
        <LoadFailed
          flush
          error={load.error ?? new Error('It can’t be read.')}
          what="the team's policy"
          onRetry={load.reload}
        />
      )
    if (!canSetPolicy)
      return <Text type="BodySmall">{policyToExplanation(entityType, value, teamPolicy)}</Text>
    return (
      <RetentionPicker
        entityType={entityType}
        policy={value}
        saveRetentionPolicy={set}
        teamPolicy={teamPolicy}
      />
    )
  }
  return (
    <Setting
      error={error}
      saving={showSaveIndicator ? saving : undefined}
      style={containerStyle}
      title="Message deletion"
    >
      {content()}
    </Setting>
  )
}
