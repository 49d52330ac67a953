/*
 * Fills a nearly empty tab with an icon, a few lines of text and up to two buttons. A pure
 * function maps the tab's type, the team's name and the user's membership to that content,
 * including a ready action and the right it needs. The component reads role, rights and username
 * from the store, then draws the result. The main button dispatches the prepared action, while
 * joining runs as a separate call with its own waiting and error state.
 */
import {Box2, Button, ErrorLine, Icon, Text} from '@/common-adapters'
import type {IconType} from '@/common-adapters/icon'
import {createJoinConversation} from '@/constants/actions/chat'
import {createNavigateAppend} from '@/constants/actions/route-tree'
import {
  createAddToTeam,
  createLaunchNewTeamWizardOrModal,
  createStartAddMembersWizard,
} from '@/constants/actions/teams'
import type {OfTeam} from '@/constants/actions/teams/of-team'
import type {ConversationIDKey} from '@/constants/chat/ids'
import {type CanUserPerform, getCanPerformByID} from '@/constants/teams/permissions'
import {getTeamMeta} from '@/constants/teams/selectors'
import {globalMargins, styleSheetCreate} from '@/styles'
import type {Action} from '@/util/action'
import {useDispatch, useSelector} from '@/util/container'
import {useCall} from '@/util/use-call'

interface Props extends OfTeam {
  /** On a channel's page. */
  conversationIDKey?: ConversationIDKey
  /**
   * Needed because the role in the team says nothing of the channel: a writer in the team may
   * still be outside this channel.
   */
  notChannelMember?: boolean
  type: 'channelsEmpty' | 'channelsFew' | 'members' | 'subteams'
}

interface Content {
  /**
   * Built on every render but dispatched on a press, so building it must have no effect of its
   * own.
   */
  action: Action
  icon: IconType
  label: string
  /** What the action takes. */
  right: keyof CanUserPerform
  /**
   * Each entry becomes its own text element and doubles as its React key, so no two in one list
   * may be equal.
   */
  texts: ReadonlyArray<string>
}

/**
 * There is no default case: a type added to Props without a case here leaves a path with no
 * return, which strict type checking rejects.
 */
const contentOf = ({conversationIDKey, teamID, type}: Props, teamname: string, isIn: boolean): Content => {
  switch (type) {
    case 'channelsEmpty':
      return {
        action: createNavigateAppend({path: [{props: {teamID}, selected: 'teamCreateChannels'}]}),
        icon: 'icon-empty-team-small-96',
        label: 'Create channels',
        right: 'createChannel',
        texts: [`${teamname} is a small team.\nMake it a big team by creating chat channels.`],
      }
    case 'channelsFew':
      return {
        action: createNavigateAppend({path: [{props: {teamID}, selected: 'chatCreateChannel'}]}),
        icon: 'icon-empty-channels-103-96',
        label: 'Create a channel',
        right: 'createChannel',
        texts: ['Channels can be joined by anyone, unlike subteams.'],
      }
    case 'members':
      // With a conversation key the wording, the action and the required right all switch to the
      // channel together. For a team called garden that the user is outside of, the text is
      // "garden doesn't have any members"; with a key it starts with "This channel" instead.
      return {
        action: conversationIDKey
          ? createNavigateAppend({path: [{props: {conversationIDKey, teamID}, selected: 'chatAddToChannel'}]})
          : createStartAddMembersWizard({teamID}),
        icon: 'icon-empty-people-search-112-96',
        label: conversationIDKey ? 'Add people' : 'Add/Invite people',
        right: conversationIDKey ? 'chat' : 'manageMembers',
        texts: [
          isIn
            ? `You are the only member in this ${conversationIDKey ? 'channel' : 'team'}.`
            : `${conversationIDKey ? 'This channel' : teamname} doesn't have any members`,
        ],
      }
    case 'subteams':
      return {
        action: createLaunchNewTeamWizardOrModal({subteamOf: teamID}),
        icon: 'icon-empty-subteams-164-96',
        label: 'Create a subteam',
        right: 'manageSubteams',
        texts: [
          'Subteams are cryptographically distinct, and can welcome people who aren’t elsewhere in your team hierarchy.',
          `Examples: ${teamname}.legal, ${teamname}.management, ${teamname}.istanbul,\u00a0...`,
        ],
      }
  }
}

/** Says what a tab is for while there is little or nothing on it, and offers to fill it. */
export const EmptyRow = (props: Props) => {
  const {conversationIDKey, notChannelMember, teamID, type} = props
  const styles = useStyles()
  const dispatch = useDispatch()
  const {role, teamname} = useSelector(state => getTeamMeta(state, teamID))
  const can = useSelector(state => getCanPerformByID(state, teamID))
  const you = useSelector(({config}) => config.username)
  // Both conditions must hold. Role "writer" with notChannelMember set gives false, so the text
  // says there are no members and "Add yourself" appears.
  const isIn = role !== 'none' && !notChannelMember
  const {action, icon, label, right, texts} = contentOf(props, teamname, isIn)
  // The action is chosen when the call is submitted: joining the channel if there is one,
  // otherwise adding the user to the team as an admin without a chat message.
  const joining = useCall(() =>
    conversationIDKey
      ? createJoinConversation({conversationIDKey})
      : createAddToTeam({sendChatNotification: false, teamID, users: [{assertion: you, role: 'admin'}]})
  )
  // The two buttons are independent. Someone outside the team who holds the needed right sees
  // both, and someone with neither sees just the text.
  return (
    <Box2 alignItems="center" direction="vertical" gap="small" style={styles.row}>
      <Icon type={icon} />
      {texts.map(text => (
        <Text key={text} center type="BodySmall">
          {text}
        </Text>
      ))}
      <Box2 direction="vertical" gap="tiny">
        {type === 'members' && !isIn && (
          <Button small label="Add yourself" waiting={joining.waiting} onClick={() => joining.submit()} />
        )}
        {can[right] && <Button small label={label} mode="Secondary" onClick={() => dispatch(action)} />}
      </Box2>
      <ErrorLine error={joining.error} />
    </Box2>
  )
}

const useStyles = styleSheetCreate(colors => ({
  row: {
    backgroundColor: colors.blueGrey,
    paddingHorizontal: globalMargins.medium,
    paddingVertical: globalMargins.large,
  },
}))
