/*
 * Draws the notices about a team as a whole: its creation, its growth into a big team, a new
 * channel and a new avatar. Each takes its message, asks useNotice for the wording and the link
 * targets, and stacks its sentence and links in a UserNotice. Where a deed has a doer, the
 * sentence starts with "You" for one's own and with the bare verb for those of others. The styles
 * come from one hook at the end.
 */
import type {ReactNode} from 'react'
import {Avatar, Box2, Markdown, Text} from '@/common-adapters'
import {createStartAddMembersWizard} from '@/constants/actions/teams'
import type {
  MessageSystemChangeAvatar,
  MessageSystemCreateTeam,
  MessageSystemNewChannel,
  MessageSystemSimpleToComplex,
} from '@/constants/chat'
import {getRole} from '@/constants/teams/permissions'
import {isAdminOrOwner} from '@/constants/teams/roles'
import {globalMargins, globalStyles, styleSheetCreate} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import {NoticeLink, UserNotice, useNotice} from './pieces'

/**
 * The sentence is for everyone, the two links for admins and owners of the team. A writer sees
 * just "created the team cooks."
 */
export const CreateTeam = ({message}: {message: MessageSystemCreateTeam}) => {
  const dispatch = useDispatch()
  const {showTeam, subject, teamID, teamname} = useNotice(message)
  // The role is looked up by the teamID of the conversation's meta, not by anything in the
  // message, so the links follow the reader's present role and vanish when it is lost.
  const isAdmin = useSelector(state => isAdminOrOwner(getRole(state, teamID)))
  return (
    <UserNotice>
      <Text type="BodySmall">
        {`${subject(message.creator)}created the team `}
        <Text type="BodySmallBold">{teamname}</Text>.
      </Text>
      {isAdmin && (
        <>
          <NoticeLink onClick={showTeam}>Manage team</NoticeLink>
          <NoticeLink onClick={() => dispatch(createStartAddMembersWizard({teamID}))}>
            Add/invite people
          </NoticeLink>
        </>
      )}
    </UserNotice>
  )
}

/**
 * One item of a list. The dot and the words are separate texts side by side, so that wrapped lines
 * align with the words and not with the dot.
 */
const Bullet = ({children}: {children: ReactNode}) => {
  const styles = useStyles()
  return (
    <Box2 fullWidth alignItems="flex-start" direction="horizontal" gap="xtiny" style={styles.bullet}>
      <Text style={styles.dot} type="BodySmall">
        •
      </Text>
      <Text type="BodySmall">{children}</Text>
    </Box2>
  )
}

/**
 * The team's name comes from the message here, while CreateTeam takes it from the conversation's
 * meta. The strings in braces keep the spaces around the bold name, which JSX would drop at a line
 * break.
 */
export const ComplexTeamNotice = ({message}: {message: MessageSystemSimpleToComplex}) => {
  const {browseChannels, subject} = useNotice(message)
  return (
    <UserNotice>
      <Text type="BodySmall">
        {`${subject(message.author)}made `}
        <Text type="BodySmallBold">{message.team}</Text>
        {' a big team! Note that:'}
      </Text>
      <Bullet>Your team channels will now appear in the "Big teams" section of the inbox.</Bullet>
      <Bullet>
        {'Everyone can now create and join channels. '}
        <NoticeLink onClick={browseChannels}>Browse other channels</NoticeLink>
      </Bullet>
    </UserNotice>
  )
}

export const NewChannel = ({message}: {message: MessageSystemNewChannel}) => {
  // The text arrives as markdown, so its size, colour and link weight are set through overrides
  // instead of a Text type.
  const {link, paragraph} = useStyles()
  const {browseChannels} = useNotice(message)
  return (
    <UserNotice>
      <Markdown smallStandaloneEmoji styleOverride={{link, paragraph}}>
        {message.text}
      </Markdown>
      <NoticeLink onClick={browseChannels}>Browse other channels</NoticeLink>
    </UserNotice>
  )
}

/**
 * The hooks are called inside the JSX. That holds as long as they run on every render, so neither
 * may move behind a condition.
 */
export const SystemChangeAvatar = ({message}: {message: MessageSystemChangeAvatar}) => (
  <UserNotice>
    <Text type="BodySmall">{`${useNotice(message).subject(message.user)}changed the team's avatar.`}</Text>
    <Avatar size={128} style={useStyles().avatar} teamname={message.team} />
  </UserNotice>
)

/**
 * Defined below the components that use it, which works because they call it when they render,
 * after the module has been evaluated.
 */
const useStyles = styleSheetCreate(colors => ({
  avatar: {marginVertical: globalMargins.xtiny},
  bullet: {paddingLeft: globalMargins.tiny},
  dot: {flexShrink: 0},
  link: {...globalStyles.fontSemibold, fontSize: 15},
  paragraph: {color: colors.black_50, fontSize: 15},
}))
