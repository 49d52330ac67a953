/*
 * Offers people, teams and channels for a mention. The participants and the inbox layout come from
 * the store, filterAndJoin turns them into one ordered list, and the shared list shows it. As that
 * list mixes two types, both the row and the inserted text depend on whether an item has a
 * username.
 */
import {Avatar, Box, ConnectedUsernames, Icon, type ListRow, Text} from '@/common-adapters'
import {getParticipantSuggestions} from '@/constants/chat'
import {isSpecialMention} from '@/constants/chat/names'
import {styleSheetCreate, useColors} from '@/styles'
import {useSelector} from '@/util/container'
import {filterAndJoin, type UserItem} from './filter-users'
import {getTeams} from './layout-teams'
import {type ListProps, SuggestionList, type TeamItem, TeamSuggestion} from './list'

/**
 * A channel is named with its team, as in "ops#general", since its own name doesn't tell which
 * team is meant.
 */
const nameOf = (item: TeamItem | UserItem) => {
  if ('username' in item) return item.username
  return item.channelname ? `${item.teamname}#${item.channelname}` : item.teamname
}

const renderItem = ({item}: ListRow<TeamItem | UserItem>) =>
  'username' in item ? <User {...item} /> : <TeamSuggestion {...item} />

/** The people of the conversation, and the user's teams and their channels. */
export const UsersList = (props: ListProps) => {
  // The marker can hold a payment. It is put back before the name, so choosing "alice" for
  // "+5XLM@al" gives "+5XLM@alice" and the amount survives.
  const {conversationIDKey, filter, marker} = props
  const users = useSelector(state => getParticipantSuggestions(state, conversationIDKey))
  // Holds both teams and channels, so that spreading it beside the users gives filterAndJoin its
  // three lists.
  const teams = useSelector(state => getTeams(state.chat2.inboxLayout))
  return (
    <SuggestionList
      {...props}
      items={filterAndJoin({...teams, users}, filter)}
      renderItem={renderItem}
      transformer={item => marker + nameOf(item)}
    />
  )
}

const User = ({fullName, username}: UserItem) => {
  const colors = useColors()
  const styles = useStyles()
  return (
    <>
      {isSpecialMention(username) ? (
        <Box style={styles.everybody}>
          <Icon color={colors.blueDarkOrBlueLight} fontSize={16} type="iconfont-people" />
        </Box>
      ) : (
        <Avatar size={32} username={username} />
      )}
      <ConnectedUsernames colorFollowing type="BodyBold" usernames={username} withProfileCardPopup={false} />
      <Text lineClamp={1} style={styles.fullName} type="BodySmall">
        {fullName}
      </Text>
    </>
  )
}

/**
 * The box is as large as the avatar it replaces, so names line up across rows, and a radius of
 * half its width makes it round.
 */
const useStyles = styleSheetCreate(colors => ({
  everybody: {
    alignItems: 'center',
    backgroundColor: colors.white,
    borderColor: colors.black_10,
    borderRadius: 16,
    borderWidth: 1,
    height: 32,
    justifyContent: 'center',
    width: 32,
  },
  fullName: {flex: 1},
}))
