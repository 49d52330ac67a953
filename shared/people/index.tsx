import {
  Avatar,
  ClickableBox,
  HeaderLeftBlank,
  LoadFailed,
  RefreshControl,
  Reloadable,
  ScrollView,
  useTapPause,
} from '@/common-adapters'
import {createGetPeopleData} from '@/constants/actions/people'
import {
  defaultNumFollowSuggestions,
  getPeopleDataWaitingKey,
  type PeopleFeedItem,
} from '@/constants/people/state'
import type {RouteOptions} from '@/constants/routes/route-table'
import {ProfileSearch} from '@/profile/search'
import {globalMargins, styleSheetCreate} from '@/styles'
import {useAnyErrors, useAnyWaiting, useDispatch, useSelector} from '@/util/container'
import {useNavigate} from '@/util/use-navigate'
import {Announcement} from './announcement'
import {EmailVerificationBanner, ResentEmailVerificationBanner} from './banner'
import {FollowNotification} from './follow-notification'
import {FollowSuggestions} from './follow-suggestions'
import {Task} from './task'
import {WotTask} from './wot-task'

const staysFreshFor = 300_000
let lastLoad = 0

const useFeedLoad = () => {
  const dispatch = useDispatch()
  const isEmpty = useSelector(({people}) => !people.followSuggestions.length)
  const error = useAnyErrors(getPeopleDataWaitingKey)
  const load = () => dispatch(loadNow())
  return {error, load, loadIfStale: () => (isEmpty || !!error || isStale()) && load()}
}

const isStale = () => Date.now() - lastLoad > staysFreshFor

const loadNow = () => {
  lastLoad = Date.now()
  return createGetPeopleData({markViewed: false, numFollowSuggestionsWanted: defaultNumFollowSuggestions})
}

const asksToVerify = (item: PeopleFeedItem) => item.type === 'todo' && item.todoType === 'verifyAllEmail'

const itemToComponent = (item: PeopleFeedItem) => {
  switch (item.type) {
    case 'todo':
      return <Task key={item.todoType} todo={item} />
    case 'announcement':
      return <Announcement key={item.id} announcement={item} />
    default: {
      const names = item.newFollows.map(({username}) => username)
      return <FollowNotification key={`${item.type} ${item.notificationTime} ${names}`} notice={item} />
    }
  }
}

export const People = () => {
  const styles = useStyles()
  const {error, load, loadIfStale} = useFeedLoad()
  const {followSuggestions, newItems, oldItems, wotUpdates} = useSelector(({people}) => people)
  // The welcome has said so already.
  const isWelcomed = useSelector(({signup}) => signup.justSignedUpEmail !== '')
  const fresh = newItems.filter(item => !isWelcomed || !asksToVerify(item)).map(itemToComponent)
  const news = [...wotUpdates].map(([key, update]) => <WotTask key={key} {...update} />)
  const older = oldItems.map(itemToComponent)
  // What moves among the suggestions leaves the others in their places.
  const above = [...fresh, ...news].map(({key}) => key)
  const below = older.map(({key}) => key)
  const pause = useTapPause([...above, followSuggestions.length > 0, ...below].join())
  const isLoading = useAnyWaiting(getPeopleDataWaitingKey)
  return (
    <Reloadable
      reloadOnMount
      errorFilter={() => newItems.length + oldItems.length === 0}
      waitingKeys={getPeopleDataWaitingKey}
      onReload={loadIfStale}
    >
      <ScrollView
        contentContainerStyle={pause}
        refreshControl={<RefreshControl refreshing={isLoading} onRefresh={load} />}
        style={styles.page}
      >
        {error && <LoadFailed error={error} what="your news" onRetry={load} />}
        <EmailVerificationBanner />
        <ResentEmailVerificationBanner />
        {fresh}
        {news}
        <FollowSuggestions />
        {older}
      </ScrollView>
    </Reloadable>
  )
}

const HeaderAvatar = () => {
  const styles = useStyles()
  const {open} = useNavigate()
  const username = useSelector(({config}) => config.username)
  return (
    <ClickableBox
      aria-label="Switch account"
      role="button"
      style={styles.avatar}
      onClick={() => open('accountSwitcher')}
    >
      <Avatar size={32} username={username} />
    </ClickableBox>
  )
}

People.navigationOptions = {
  headerLeft: () => <HeaderLeftBlank />,
  headerRight: () => <HeaderAvatar />,
  headerShown: true,
  headerTitle: () => <ProfileSearch />,
  title: 'People',
} satisfies RouteOptions

const useStyles = styleSheetCreate(colors => ({
  avatar: {padding: globalMargins.tiny},
  page: {backgroundColor: colors.white, flex: 1},
}))
