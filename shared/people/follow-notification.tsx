import {Avatar, Box, ContactButtons, Text} from '@/common-adapters'
import {createShowUserProfile} from '@/constants/actions/profile'
import type {FollowedNotificationItem} from '@/constants/people/state'
import {globalMargins, styleSheetCreate} from '@/styles'
import {useDispatch} from '@/util/container'
import {Names, PeopleItem} from './item'

interface Props {
  notice: FollowedNotificationItem
}

/** Who has followed the user, or which contacts have joined. */
export const FollowNotification = ({notice}: Props) => {
  const dispatch = useDispatch()
  const [person, second] = notice.newFollows
  if (!person || second) return <MultiFollowNotification notice={notice} />
  const {contactDescription, username} = person
  const frame = {
    badged: notice.badged,
    icon: <Avatar size={48} username={username} onClick="profile" />,
    when: notice.notificationTime,
  }
  return notice.type === 'follow' ? (
    <PeopleItem {...frame} format="single" onClick={() => dispatch(createShowUserProfile({username}))}>
      <Text type="Body">
        <Names usernames={username} /> followed you.
      </Text>
    </PeopleItem>
  ) : (
    <PeopleItem {...frame} buttons={<ContactButtons username={username} />}>
      <Text type="Body">
        Your contact {contactDescription} joined Zarnith as <Names usernames={username} />.
      </Text>
    </PeopleItem>
  )
}

const MultiFollowNotification = ({
  notice: {badged, newFollows, notificationTime, numAdditional, type},
}: Props) => {
  const styles = useStyles()
  const usernames = newFollows.map(({username}) => username)
  return (
    <PeopleItem badged={badged} when={notificationTime}>
      <Text type="Body">
        {type === 'contact' && 'Your contacts '}
        <Names showAnd={!numAdditional} usernames={usernames} />
        {numAdditional > 0 && ` and ${numAdditional} others`}
        {type === 'contact' ? ' joined Zarnith.' : ' started following you.'}
      </Text>
      <Box style={styles.avatars}>
        {usernames.map(username => (
          <Avatar key={username} size={32} username={username} onClick="profile" />
        ))}
      </Box>
    </PeopleItem>
  )
}

const useStyles = styleSheetCreate(() => ({
  // Those that don't fit wrap out of sight.
  avatars: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: globalMargins.tiny,
    height: 44,
    // Room to press them beside the avatars themselves.
    marginVertical: -6,
    overflow: 'hidden',
    paddingVertical: 6,
  },
}))
