import {type ReactNode, useState} from 'react'
import {useWindowDimensions} from 'react-native'
import {
  Avatar,
  Box,
  ClickableBox,
  ConnectedUsernames,
  EvenList,
  Tabs,
  Text,
  tabsHeight,
} from '@/common-adapters'
import {createShowUserProfile} from '@/constants/actions/profile'
import {getDetails} from '@/constants/tracker'
import {globalMargins, styleSheetCreate} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import {chunk} from '@/util/lists'
import {capitalize} from '@/util/words'

const tabs = ['followers', 'following'] as const
type Tab = (typeof tabs)[number]

const lastFollowTabByUsername = new Map<string, Tab>()
const rowHeight = 121
const narrowestCell = 130

const nobody = (tab: Tab, username: string, isYou: boolean) =>
  tab === 'followers'
    ? `${isYou ? 'You have' : `${username} has`} no followers.`
    : `${isYou ? 'You are' : `${username} is`} not following anyone.`

interface Props {
  /** What scrolls away above the tabs. */
  children: ReactNode
  /** A list that is missing won't come any more. */
  hasFailed: boolean
  /** Somebody without an account has neither list. */
  hidden: boolean
  username: string
}

/** Who follows a user, and whom they follow. */
export const Friends = ({children, hasFailed, hidden, username}: Props) => {
  const styles = useStyles()
  const {width} = useWindowDimensions()
  const [tab, setTab] = useState(lastFollowTabByUsername.get(username) ?? 'followers')
  const followers = useSelector(root => getDetails(root, username).followers)
  const following = useSelector(root => getDetails(root, username).following)
  const isYou = useSelector(({config}) => config.username === username)
  const lists = {followers, following}
  const itemsInARow = Math.floor(Math.max(1, width / narrowestCell))
  const itemWidth = Math.floor(width / itemsInARow)
  const rows = chunk([...(lists[tab] ?? [])], itemsInARow)
  const select = (chosen: Tab) => {
    lastFollowTabByUsername.set(username, chosen)
    setTab(chosen)
  }
  const title = (
    <Tabs
      clickableBoxStyle={styles.tab}
      selectedTab={tab}
      style={styles.tabs}
      tabs={tabs.map(name => ({
        text: lists[name] && `${capitalize(name)} (${lists[name].size})`,
        title: name,
      }))}
      onSelect={select}
    />
  )
  return (
    <EvenList
      footer={
        <Box style={styles.footer}>
          {!hidden && !rows.length && (lists[tab] || !hasFailed) && (
            <Text center type="BodySmall">
              {lists[tab] ? nobody(tab, username, isYou) : 'Loading...'}
            </Text>
          )}
        </Box>
      }
      header={children}
      // What stands above takes most of the screen.
      initialRows={1}
      renderItem={({item: names}) => (
        <Box style={styles.row}>
          {names.map((name, column) => (
            <Friend key={column} username={name} width={itemWidth} />
          ))}
        </Box>
      )}
      rowHeight={rowHeight}
      sections={hidden ? [] : [{items: rows, key: 'friends', title}]}
      style={styles.page}
      titleHeight={tabsHeight}
    />
  )
}

const Friend = ({username, width}: {username: string; width: number}) => {
  const styles = useStyles()
  const dispatch = useDispatch()
  const fullname = useSelector(({users}) => users.infoMap.get(username)?.fullname)
  return (
    <ClickableBox
      role="link"
      style={[styles.friend, {width}]}
      onClick={() => dispatch(createShowUserProfile({username}))}
    >
      <Avatar showFollowingStatus size={64} style={styles.avatar} username={username} />
      <ConnectedUsernames
        colorBroken
        colorFollowing
        lineClamp={1}
        type="BodySmallBold"
        usernames={username}
        withProfileCardPopup={false}
      />
      <Text lineClamp={1} type="BodySmall">
        {fullname}
      </Text>
    </ClickableBox>
  )
}

const useStyles = styleSheetCreate(colors => ({
  avatar: {marginBottom: globalMargins.xtiny},
  footer: {padding: globalMargins.medium},
  friend: {alignItems: 'center', paddingHorizontal: globalMargins.xtiny, paddingTop: globalMargins.xsmall},
  page: {backgroundColor: colors.white, flex: 1},
  row: {flexDirection: 'row', height: rowHeight, justifyContent: 'center'},
  tab: {flexBasis: 0},
  tabs: {backgroundColor: colors.white},
}))
