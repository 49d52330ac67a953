import {memo} from 'react'
import {
  Avatar,
  ConnectedUsernames,
  EvenList,
  Icon,
  ListItem2,
  LoadFailed,
  largeListItem2Height,
  ProgressIndicator,
  Text,
  tabsHeight,
} from '@/common-adapters'
import type {OfConversation} from '@/constants/actions/chat/of-conversation'
import {createShowUserProfile} from '@/constants/actions/profile'
import {createGetMembers} from '@/constants/actions/teams'
import {getBotsAndParticipants, getMeta, getParticipantInfo} from '@/constants/chat'
import {keyToConversationID} from '@/constants/chat/ids'
import {localRefreshParticipantsRpcPromise} from '@/constants/protocol/chat1'
import {getMembers} from '@/constants/teams/members'
import {isAdminOrOwner} from '@/constants/teams/roles'
import {globalMargins, useColors} from '@/styles'
import {carryOut} from '@/util/carry-out'
import {useDispatch, useSelector} from '@/util/container'
import {sameItems} from '@/util/memoize'
import {useLoad} from '@/util/use-load'
import {capitalize} from '@/util/words'
import type {TabProps} from './tab-list'

export const MembersTab = ({commonSections, conversationIDKey, renderTabs}: TabProps) => {
  const dispatch = useDispatch()
  const participants = useSelector(
    state => getBotsAndParticipants(state, conversationIDKey, true).participants,
    sameItems
  )
  const {teamID, teamname} = useSelector(state => getMeta(state, conversationIDKey))
  const isEmpty = participants.length === 0
  // The people come as a notice of the service; those of #general are the team's members.
  const refresh = () =>
    Promise.all([
      localRefreshParticipantsRpcPromise({convID: keyToConversationID(conversationIDKey)}),
      isEmpty && carryOut(dispatch, () => createGetMembers({teamID})),
    ])
  const {error, reload} = useLoad(refresh, conversationIDKey, {onlyOnRequest: !teamname})
  const missing = error ? (
    <LoadFailed error={error} what="the members" onRetry={reload} />
  ) : (
    <ProgressIndicator style={{marginTop: globalMargins.small}} type="Large" />
  )
  return (
    <EvenList
      footer={isEmpty && missing}
      header={commonSections}
      initialRows={8}
      keyOf={username => username}
      renderItem={({index, item: username}) => (
        <Participant conversationIDKey={conversationIDKey} firstItem={index === 0} username={username} />
      )}
      rowHeight={largeListItem2Height}
      sections={[{items: participants, key: 'members', title: renderTabs?.()}]}
      titleHeight={tabsHeight}
    />
  )
}

interface ParticipantProps extends OfConversation {
  firstItem: boolean
  username: string
}

const Participant = memo(({conversationIDKey, firstItem, username}: ParticipantProps) => {
  const colors = useColors()
  const dispatch = useDispatch()
  const member = useSelector(state =>
    getMembers(state, getMeta(state, conversationIDKey).teamID).get(username)
  )
  const fullname = useSelector(
    state =>
      state.users.infoMap.get(username)?.fullname ||
      getParticipantInfo(state, conversationIDKey).contactName.get(username) ||
      member?.fullName
  )
  const role = member && isAdminOrOwner(member.type) && member.type
  return (
    <ListItem2
      body={
        <>
          <ConnectedUsernames inline type="BodyBold" usernames={username} withProfileCardPopup={false} />
          {(!!fullname || role) && (
            <Text lineClamp={1} type="BodySmall">
              {role && (
                <>
                  <Icon
                    color={role === 'owner' ? colors.yellowDark : colors.black_35}
                    sizeType="Tiny"
                    type="iconfont-crown-owner"
                  />{' '}
                </>
              )}
              {[role && capitalize(role), fullname].filter(Boolean).join(' • ')}
            </Text>
          )}
        </>
      }
      firstItem={firstItem}
      icon={<Avatar size={48} username={username} />}
      type="Large"
      onClick={() => dispatch(createShowUserProfile({username}))}
    />
  )
})
