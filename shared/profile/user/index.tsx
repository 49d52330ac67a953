import {useState} from 'react'
import {LoadFailed, Reloadable, SafeAreaViewTop} from '@/common-adapters'
import {
  createGetProofSuggestions,
  createLoadNonUserProfile,
  createShowUser,
} from '@/constants/actions/tracker'
import type {RouteOptions, ScreenProps} from '@/constants/routes/route-table'
import {
  followThem,
  getDetails,
  isInDoubt,
  nonUserProfileLoadWaitingKey,
  profileLoadWaitingKey,
} from '@/constants/tracker'
import type {RootState} from '@/reducers'
import {colors as lightColors, stackHeaderHeight, useColors} from '@/styles'
import {useAnyErrors, useDispatch, useSelector} from '@/util/container'
import {ProfileSearch} from '../search'
import {Friends} from './friends'
import {Identity} from './identity'

const headerBackgroundColorType = (root: RootState, username: string) => {
  if (isInDoubt(root, username)) return 'red'
  return followThem(root, username) ? 'green' : 'blue'
}

/** Who somebody is, checked anew each time that the user looks. */
export const Profile = ({route}: ScreenProps<'profile'>) => {
  const {username} = route.params
  const colors = useColors()
  const dispatch = useDispatch()
  const state = useSelector(root => getDetails(root, username).state)
  const isYou = useSelector(({config}) => config.username === username)
  const color = colors[useSelector(root => headerBackgroundColorType(root, username))]

  const error = useAnyErrors(profileLoadWaitingKey)
  const isUser = state !== 'notAUserYet'
  // The findings of the last check would be drawn only to be taken away.
  const [hasAsked, setAsked] = useState(false)
  const reload = () => {
    setAsked(true)
    if (state !== 'valid') dispatch(createLoadNonUserProfile({assertion: username}))
    if (!isUser) return
    dispatch(createShowUser({asTracker: false, skipNav: true, username}))
    if (isYou) dispatch(createGetProofSuggestions())
  }
  return (
    <>
      <SafeAreaViewTop style={{backgroundColor: color, paddingBottom: stackHeaderHeight}} />
      <Reloadable
        key={username}
        reloadOnMount
        waitingKeys={isUser ? profileLoadWaitingKey : nonUserProfileLoadWaitingKey}
        onReload={reload}
      >
        {hasAsked && (
          <Friends hasFailed={state === 'error' || !!error} hidden={!isUser} username={username}>
            <Identity color={color} username={username} />
            {isUser && error && <LoadFailed error={error} what="all of the profile" onRetry={reload} />}
          </Friends>
        )}
      </Reloadable>
    </>
  )
}

/** The page's colour shows through the header: to colour the header itself would draw all open screens again. */
Profile.navigationOptions = ({route}: ScreenProps<'profile'>): RouteOptions => ({
  headerShadowVisible: false,
  headerShown: true,
  headerTintColor: lightColors.white,
  headerTitle: () => <ProfileSearch onColor />,
  headerTransparent: true,
  title: route.params.username,
})
