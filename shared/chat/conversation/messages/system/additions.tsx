/*
 * Words the notices about people who were added to a team or a channel, or who came by an
 * invitation. The components take the user's own name and the actions behind the links from
 * useNotice, then choose between a sentence that speaks to the user and one that names others.
 * Role names go through shared helpers, so that a role without a label leaves no hole in a
 * sentence.
 */
import {Text} from '@/common-adapters'
import type {
  MessageSystemAddedToTeam,
  MessageSystemInviteAccepted,
  MessageSystemUsersAddedToConversation,
} from '@/constants/chat'
import {getMembers} from '@/constants/teams/members'
import {isAdminOrOwner, isBot, type TeamRoleType, typeToLabel} from '@/constants/teams/roles'
import {useSelector} from '@/util/container'
import {useNavigate} from '@/util/use-navigate'
import {indefiniteArticle} from '@/util/words'
import {AddedUsernames, NoticeLink, UserNotice, Username, useNotice} from './pieces'

/**
 * Gives undefined for a role that has no label, which callers have to allow for.
 */
const labelOf = (role: TeamRoleType) => typeToLabel[role]?.toLowerCase()

/**
 * The leading space belongs to the result, so it can follow a word directly: the label "admin"
 * gives " as an admin". Without a label it's empty and the sentence closes up.
 */
const asRole = (role: TeamRoleType) => {
  const label = labelOf(role)
  return label ? ` as ${indefiniteArticle(label)} ${label}` : ''
}

export const AddedToTeam = ({message}: {message: MessageSystemAddedToTeam}) => {
  const {open} = useNavigate()
  const {addee, adder, author, bulkAdds, conversationIDKey, role = 'none'} = message
  const {showSettings, showTeam, subject, teamID, teamname, teamType, you} = useNotice(message)
  const isAdmin = useSelector(state => isAdminOrOwner(getMembers(state, teamID).get(author)?.type ?? 'none'))
  // An adhoc conversation has no team to speak of, so the words "to the team" and the link to its
  // members fall away.
  const isTeam = teamType !== 'adhoc'
  // When the user is the one added, the role is named whatever it is, and the links lead to the
  // user's own settings. Users who added themselves get a sentence of their own.
  if (addee === you)
    return (
      <UserNotice>
        <Text type="BodySmall">
          {adder === you ? 'You added yourself' : 'added you'}
          {!!teamname && (
            <>
              {' to '}
              <Text type="BodySmallSemiboldSecondaryLink" onClick={showTeam}>
                {teamname}
              </Text>
            </>
          )}
          {`${asRole(role)}.`}
        </Text>
        {(isTeam || isBot(role)) && (
          <NoticeLink onClick={showSettings}>Manage phone and computer notifications</NoticeLink>
        )}
      </UserNotice>
    )
  const showBot = () => open({props: {botUsername: addee, conversationIDKey}, selected: 'chatInstallBot'})
  // Several people added at once are listed in bulkAdds; when that is empty, addee is the one to
  // name. Here the role is told for bots alone, and their link leads to the bot's settings instead
  // of the members.
  return (
    <Text type="BodySmall">
      {`${subject(adder)}added `}
      <AddedUsernames usernames={bulkAdds.length ? bulkAdds : [addee]} />
      {`${isTeam ? ' to the team' : ''}${isBot(role) ? asRole(role) : ''}. `}
      {isBot(role) ? (
        <NoticeLink onClick={showBot}>View bot settings</NoticeLink>
      ) : (
        isTeam && <NoticeLink onClick={showTeam}>{isAdmin ? 'Manage members' : 'See all members'}</NoticeLink>
      )}
    </Text>
  )
}

export const UsersAddedToConversation = ({message}: {message: MessageSystemUsersAddedToConversation}) => {
  const {channelname, you} = useNotice(message)
  const others = message.usernames.filter(username => username !== you)
  // Picked by how many others there are. With none it's empty, as in "added you to #general"; with
  // one it's " and "; from two on the index runs past the array and gives ", " before the names.
  const joint = ['', ' and '][others.length] ?? ', '
  return (
    <Text type="BodySmall">
      {message.usernames.includes(you) ? `added you${joint}` : 'added '}
      <AddedUsernames usernames={others} />
      {` to #${channelname}.`}
    </Text>
  )
}

export const InviteAddedToTeamNotice = ({message}: {message: MessageSystemInviteAccepted}) => {
  const {showTeam, you} = useNotice(message)
  const {invitee, inviter, role} = message
  if (invitee === you)
    return (
      <UserNotice>
        <Text type="BodySmall">You joined the team.</Text>
        <Text type="BodySmallPrimaryLink" onClick={showTeam}>
          View all members
        </Text>
      </UserNotice>
    )
  // The role stands in quotation marks. Without a label the sentence ends after the inviter.
  const label = labelOf(role)
  return (
    <Text type="BodySmall">
      {'was added by '}
      {inviter === you ? 'you' : <Username username={inviter} />}
      {label ? ` as a "${label}".` : '.'}
    </Text>
  )
}
