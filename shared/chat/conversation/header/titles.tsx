/*
 * Chooses one of three headers from the conversation's meta and participants, and draws it in
 * centred lines. A team's name decides first, then a lone phone or email address, and people's
 * names are what remains. All three variants place the same mute icon beside the name, and that
 * icon reads and changes the muted state by itself.
 */
import type {ReactNode} from 'react'
import {Avatar, Box2, ConnectedUsernames, Icon, Text} from '@/common-adapters'
import {createMuteConversation} from '@/constants/actions/chat'
import {
  type ConversationIDKey,
  getMeta,
  getParticipantInfo,
  getRowParticipants,
  isMuted,
} from '@/constants/chat'
import {globalMargins, styleSheetCreate, useColors} from '@/styles'
import {assertionToDisplay} from '@/util/assertions'
import {useDispatch, useSelector} from '@/util/container'
import {useNavigate} from '@/util/use-navigate'

interface Props {
  conversationIDKey: ConversationIDKey
}

const isAddress = (name: string) => /@(phone|email)$/.test(name)

/** Names a conversation: by its team, by the address of whom it was started with, or by its people. */
export const HeaderBranchContainer = ({conversationIDKey}: Props) => {
  const teamname = useSelector(state => getMeta(state, conversationIDKey).teamname)
  const participants = useSelector(state => getParticipantInfo(state, conversationIDKey))
  // An empty list gives '' as the assertion, which is no address, so the header falls back to
  // usernames.
  const [assertion = '', ...others] = getRowParticipants(
    participants,
    useSelector(({config}) => config.username)
  )
  // The choice comes after all the selectors, because hooks have to run in the same order on each
  // render.
  if (teamname) return <ChannelHeader conversationIDKey={conversationIDKey} />
  // One address among several people isn't enough: with anyone else in the list, the usernames are
  // shown.
  return isAddress(assertion) && others.length === 0 ? (
    <PhoneOrEmailHeader
      assertion={assertion}
      contactName={participants.contactName.get(assertion)}
      conversationIDKey={conversationIDKey}
    />
  ) : (
    <UsernameHeader conversationIDKey={conversationIDKey} participants={participants.name} />
  )
}

const Line = ({children}: {children: ReactNode}) => (
  <Box2 centerChildren fullWidth direction="horizontal">
    {children}
  </Box2>
)

/**
 * Shows only while the conversation is muted, and a press can only unmute it. The selector stands
 * before the `&&`, so it runs on each render as a hook must.
 */
const ShhIcon = ({conversationIDKey}: Props) => {
  const styles = useStyles()
  const {black_20} = useColors()
  const dispatch = useDispatch()
  return (
    useSelector(state => isMuted(state, conversationIDKey)) && (
      <Icon
        color={black_20}
        fontSize={24}
        hint="Unmute"
        style={styles.shh}
        type="iconfont-shh"
        onClick={() => dispatch(createMuteConversation({conversationIDKey, muted: false}))}
      />
    )
  )
}

/**
 * A big team takes two lines, a small grey team name above a '#channel' line. Other teams get one
 * line with the team's name in large type. The mute icon goes with the large name, so it appears
 * once in either layout.
 */
const ChannelHeader = ({conversationIDKey}: Props) => {
  const styles = useStyles()
  const {open} = useNavigate()
  const {channelname, teamID, teamname, teamType} = useSelector(state => getMeta(state, conversationIDKey))
  const isBig = teamType === 'big'
  const openTeam = () => open({props: {teamID}, selected: 'team'})
  return (
    <Box2 fullWidth direction="vertical">
      <Line>
        <Avatar size={isBig ? 12 : 16} teamname={teamname} />
        <Text
          ellipsizeMode="middle"
          lineClamp={1}
          style={isBig && styles.grey}
          type={isBig ? 'BodyTinySemibold' : 'BodyBig'}
          onClick={openTeam}
        >
          {`\u00a0${teamname}`}
        </Text>
        {!isBig && <ShhIcon conversationIDKey={conversationIDKey} />}
      </Line>
      {isBig && (
        <Line>
          <Text lineClamp={1} type="BodyBig">
            {`#${channelname}`}
          </Text>
          <ShhIcon conversationIDKey={conversationIDKey} />
        </Line>
      )}
    </Box2>
  )
}

/**
 * Adds a full name above the usernames when there are exactly two participants and one is known
 * for the other. The usernames then shrink to the tiny type, as they do in a group.
 */
const UsernameHeader = ({conversationIDKey, participants}: Props & {participants: ReadonlyArray<string>}) => {
  const {black_50} = useColors()
  const fullName = useSelector(({config, users}) => {
    // For ['me', 'ana'] with 'me' logged in this finds 'ana'. With one participant or with three
    // it stays undefined, and no full name is looked up.
    const other = participants.length === 2 ? participants.find(name => name !== config.username) : undefined
    return other && users.infoMap.get(other)?.fullname
  })
  const isGroup = participants.length > 2
  return (
    <Box2 fullWidth direction="vertical">
      {fullName && (
        <Text center lineClamp={1} type="BodyBig">
          {fullName}
        </Text>
      )}
      <Line>
        <ConnectedUsernames
          commaColor={black_50}
          lineClamp={isGroup ? 2 : 1}
          skipSelf={participants.length > 1}
          type={isGroup || fullName ? 'BodyTinyBold' : 'BodyBig'}
          usernames={participants}
          onUsernameClicked="profile"
        />
        <ShhIcon conversationIDKey={conversationIDKey} />
      </Line>
    </Box2>
  )
}

/**
 * Puts the readable form of the address in the large line, and the contact's name below it if
 * there is one.
 */
const PhoneOrEmailHeader = ({
  assertion,
  contactName,
  conversationIDKey,
}: Props & {assertion: string; contactName?: string}) => (
  <Box2 fullWidth direction="vertical">
    <Line>
      <Text ellipsizeMode="middle" lineClamp={1} type="BodyBig">
        {assertionToDisplay(assertion)}
      </Text>
      <ShhIcon conversationIDKey={conversationIDKey} />
    </Line>
    {contactName && (
      <Text center lineClamp={1} type="BodyTiny">
        {contactName}
      </Text>
    )}
  </Box2>
)

const useStyles = styleSheetCreate(colors => ({
  grey: {color: colors.black_50},
  shh: {marginLeft: globalMargins.xtiny},
}))
