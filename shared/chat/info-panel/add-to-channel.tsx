import {useState} from 'react'
import {
  Avatar,
  CheckCircle,
  ConnectedUsernames,
  ErrorBanner,
  HeaderLink,
  List,
  ListItem2,
  LoadFailed,
  Modal,
  SearchFilter,
  Text,
  useModalHeaderTitleAndCancel,
} from '@/common-adapters'
import {createGetMembers, createLoadTeamChannelList} from '@/constants/actions/teams'
import {getMeta, getParticipantInfo} from '@/constants/chat'
import {keyToConversationID} from '@/constants/chat/ids'
import {localBulkAddToConvRpcPromise} from '@/constants/protocol/chat1'
import type {ScreenProps} from '@/constants/routes/route-table'
import {getMembers, type MemberInfo, sortMembers} from '@/constants/teams/members'
import {isBot} from '@/constants/teams/roles'
import {getTeamChannelInfo} from '@/constants/teams/selectors'
import {globalMargins, useColors} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import {useDialogCall} from '@/util/use-dialog-call'
import {useLoadAction} from '@/util/use-load-action'
import {useNavigate} from '@/util/use-navigate'
import {useTicks} from '@/util/use-ticks'
import {matches, pluralize} from '@/util/words'

/** Brings members of a team into one of its channels. */
export const AddToChannel = ({route}: ScreenProps<'chatAddToChannel'>) => {
  const {conversationIDKey, teamID} = route.params
  const dispatch = useDispatch()
  const {close} = useNavigate()
  const load = useLoadAction(createGetMembers({teamID}), teamID)
  const channelname = useSelector(
    state =>
      getTeamChannelInfo(state, teamID, conversationIDKey).channelname ||
      getMeta(state, conversationIDKey).channelname
  )
  const participants = new Set(useSelector(state => getParticipantInfo(state, conversationIDKey).all))
  const members = sortMembers(useSelector(state => getMembers(state, teamID))).filter(
    ({type}) => !isBot(type)
  )
  const [filter, setFilter] = useState('')
  const {ticked: picked, toggle} = useTicks()

  const {error, submit, waiting} = useDialogCall(
    () =>
      localBulkAddToConvRpcPromise({convID: keyToConversationID(conversationIDKey), usernames: [...picked]}),
    () => {
      dispatch(createLoadTeamChannelList({teamID}))
      close()
    }
  )
  const header = useModalHeaderTitleAndCancel(`Add to #${channelname}`, close, waiting)
  const add = picked.length > 0 && <HeaderLink label="Add" waiting={waiting} onClick={() => submit()} />

  return (
    <Modal
      noScrollView
      banners={<ErrorBanner error={error} />}
      header={{...header, hideBorder: true, rightButton: add}}
    >
      <SearchFilter
        icon="iconfont-search"
        placeholderText={
          load.loading && members.length === 0
            ? 'Loading...'
            : `Search ${members.length} ${pluralize('member', members.length)}`
        }
        onChange={setFilter}
      />
      {load.error && <LoadFailed error={load.error} what="the members" onRetry={load.reload} />}
      <List
        items={members.filter(({fullName, username}) => matches(filter, username, fullName))}
        keyProperty="username"
        renderItem={({index, item: member}) => (
          <MemberRow
            firstItem={index === 0}
            isIn={participants.has(member.username)}
            isPicked={picked.includes(member.username)}
            member={member}
            onToggle={() => toggle(member.username)}
          />
        )}
      />
    </Modal>
  )
}

interface RowProps {
  firstItem: boolean
  isIn: boolean
  isPicked: boolean
  member: MemberInfo
  onToggle: () => void
}

const MemberRow = ({firstItem, isIn, isPicked, member: {fullName, username}, onToggle}: RowProps) => {
  const colors = useColors()
  return (
    <ListItem2
      action={
        <CheckCircle
          checked={isIn || isPicked}
          disabled={isIn}
          disabledColor={colors.black_20}
          hint={username}
          style={{marginRight: globalMargins.tiny}}
          onCheck={onToggle}
        />
      }
      body={
        <>
          <ConnectedUsernames inline type="BodyBold" usernames={username} withProfileCardPopup={false} />
          <Text lineClamp={1} type="BodySmall">
            {[isIn && 'Already in', fullName].filter(Boolean).join(' • ')}
          </Text>
        </>
      }
      firstItem={firstItem}
      icon={<Avatar size={32} username={username} />}
      type="Small"
      onClick={isIn ? undefined : onToggle}
    />
  )
}
