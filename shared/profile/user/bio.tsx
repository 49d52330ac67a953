import {Box2, Text} from '@/common-adapters'
import {followsYou, followThem, getDetails, getNonUserDetails} from '@/constants/tracker'
import {borderRadius, globalMargins, styleSheetCreate} from '@/styles'
import {useSelector} from '@/util/container'

const followLabel = (isFollowed: boolean, isFollower: boolean) => {
  if (isFollowed) return isFollower ? 'YOU FOLLOW EACH OTHER' : 'YOU FOLLOW THEM'
  return isFollower ? 'FOLLOWS YOU' : ''
}

export const Bio = ({username}: {username: string}) => {
  const styles = useStyles()
  const details = useSelector(root => getDetails(root, username))
  const nonUser = useSelector(root => getNonUserDetails(root, username))
  const relation = useSelector(root => followLabel(followThem(root, username), followsYou(root, username)))
  const {blocked, followersCount, followingCount, hidFromFollowers, location, state} = details
  const isUser = state !== 'notAUserYet'
  const fullname = isUser ? details.fullname : nonUser.fullName
  const bio = isUser ? details.bio : nonUser.bio
  const footnote = isUser ? location : nonUser.description
  const note = blocked
    ? `You blocked them. ${username} won’t be able to chat with you or add you to teams.`
    : hidFromFollowers && 'You hid them from your followers.'
  return (
    <Box2 fullWidth alignItems="center" direction="vertical" gap="xtiny" style={styles.bio}>
      {!!fullname && (
        <Text center selectable type="BodyBig">
          {fullname}
        </Text>
      )}
      {!!relation && <Text type="BodySmall">{relation}</Text>}
      {isUser && followersCount !== undefined && (
        <Text type="BodySmall">
          <Text type="BodySmallBold">{followersCount}</Text> Followers · Following{' '}
          <Text type="BodySmallBold">{followingCount}</Text>
        </Text>
      )}
      {!!bio && (
        <Text center selectable type="Body">
          {bio}
        </Text>
      )}
      {!!footnote && (
        <Text center selectable type="BodySmall">
          {footnote}
        </Text>
      )}
      {note && (
        <Text center selectable style={styles.note} type="BodySmallError">
          {note}
        </Text>
      )}
    </Box2>
  )
}

const useStyles = styleSheetCreate(colors => ({
  bio: {marginTop: -globalMargins.tiny},
  note: {backgroundColor: colors.red_20, borderRadius, padding: globalMargins.tiny},
}))
