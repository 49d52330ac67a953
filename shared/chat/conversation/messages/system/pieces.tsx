import type {ReactNode} from 'react'
import {shallowEqual} from 'react-redux'
import {Box2, ConnectedUsernames, Text} from '@/common-adapters'
import {createShowInfoPanel} from '@/constants/actions/chat'
import {createManageChatChannels} from '@/constants/actions/teams'
import {getMeta, type Message} from '@/constants/chat'
import {useDispatch, useSelector} from '@/util/container'
import {useNavigate} from '@/util/use-navigate'

/** A sentence, and below it whatever goes with it. */
export const UserNotice = ({children}: {children: ReactNode}) => (
  <Box2 fullWidth alignItems="flex-start" direction="vertical" gap="xxtiny">
    {children}
  </Box2>
)

export const NoticeLink = ({children, onClick}: {children: string; onClick: () => void}) => (
  <Text type="BodySmallSemiboldPrimaryLink" onClick={onClick}>
    {children}
  </Text>
)

export const Username = ({username}: {username: string}) => (
  <ConnectedUsernames type="BodySmallBold" usernames={username} onUsernameClicked="profile" />
)

/** The first of these people by name, and the others by their number. */
export const AddedUsernames = ({usernames: [first, ...others]}: {usernames: ReadonlyArray<string>}) =>
  !!first && (
    <>
      <Username username={first} />
      {others.length > 0 && ` and ${others.length} other${others.length > 1 ? 's' : ''}`}
    </>
  )

/** What notices know of the place where they stand, and where their links lead. */
export const useNotice = ({conversationIDKey}: Message) => {
  const dispatch = useDispatch()
  const {open} = useNavigate()
  const place = useSelector(state => {
    const {channelname, teamID, teamname, teamType} = getMeta(state, conversationIDKey)
    return {channelname, teamID, teamname, teamType, you: state.config.username}
  }, shallowEqual)
  const {teamID, teamType, you} = place
  const showSettings = () => dispatch(createShowInfoPanel({conversationIDKey, show: true, tab: 'settings'}))
  const showTeam = () => open({props: {teamID}, selected: 'team'})
  return {
    ...place,
    browseChannels: () => dispatch(createManageChatChannels({teamID})),
    showSettings,
    showTeam: teamType === 'adhoc' ? showSettings : showTeam,
    /** The deeds of others read on from the name above the notice. */
    subject: (actor: string) => (actor === you ? 'You ' : ''),
  }
}
