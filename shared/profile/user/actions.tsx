import {useEffect} from 'react'
import {Box2, Button, ErrorLine, ProgressIndicator, useMenu, WaitingButton} from '@/common-adapters'
import {ChatButton} from '@/common-adapters/buttons/chat-button'
import {FollowButton} from '@/common-adapters/buttons/follow-button'
import {useFollow} from '@/common-adapters/buttons/use-follow'
import {createGetFeaturedBots} from '@/constants/actions/bots'
import {createShowUser} from '@/constants/actions/tracker'
import {createOpenSendRequestForm} from '@/constants/actions/wallets'
import {makeActionForOpenPathInFilesTab} from '@/constants/fs/open-path'
import {followsYou, followThem, getDetails, waitingKey} from '@/constants/tracker'
import {noAccountID} from '@/constants/wallets/ids'
import {styleSheetCreate} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import {isPathElement} from '@/util/path-element'
import {useNavigate} from '@/util/use-navigate'

interface Props {
  username: string
}

type Following = Omit<ReturnType<typeof useFollow>, 'error'>

const usePerson = (username: string) => {
  const dispatch = useDispatch()
  const {blocked, hidFromFollowers, state} = useSelector(root => getDetails(root, username))
  const you = useSelector(({config}) => config.username)
  const {open} = useNavigate()
  const openFolder = (path: string) => () => {
    if (isPathElement(username)) dispatch(makeActionForOpenPathInFilesTab(path))
  }
  return {
    blocked,
    browsePublicFolder: openFolder(`/zarnith/public/${username}`),
    hidFromFollowers,
    isFollowed: useSelector(root => followThem(root, username)),
    isYou: you === username,
    manageBlocking: () =>
      open({
        props: {blockUserByDefault: !blocked && !hidFromFollowers, username},
        selected: 'chatBlockingModal',
      }),
    open,
    openPrivateFolder: openFolder(`/zarnith/private/${username},${you}`),
    state,
  }
}

/** What the user can do with this person just now. */
export const Actions = ({username}: Props) => {
  const styles = useStyles()
  const dispatch = useDispatch()
  // The menu has to know whether it is a bot.
  useEffect(() => {
    dispatch(createGetFeaturedBots())
  }, [dispatch])
  const {error, ...following} = useFollow(username)
  return (
    <>
      <Box2 centerChildren fullWidth direction="horizontal" gap="tiny" style={styles.bar}>
        <Buttons {...following} username={username} />
      </Box2>
      <ErrorLine center error={error} />
    </>
  )
}

const Buttons = ({follow, unfollow, username}: Props & Following) => {
  const dispatch = useDispatch()
  const {blocked, isFollowed, isYou, manageBlocking, open, openPrivateFolder, state} = usePerson(username)
  const isFollower = useSelector(root => followsYou(root, username))
  if (blocked)
    return <Button label="Manage blocking" mode="Secondary" type="Danger" onClick={manageBlocking} />
  if (state === 'checking' || state === 'unknown') return <ProgressIndicator />

  const chat = <ChatButton key="chat" username={username} />
  if (state === 'notAUserYet')
    return [chat, <Button key="folder" label="Open folder" mode="Secondary" onClick={openPrivateFolder} />]
  const reload = (
    <WaitingButton
      key="reload"
      label="Reload"
      waitingKey={waitingKey}
      onClick={() => dispatch(createShowUser({asTracker: false, skipNav: true, username}))}
    />
  )
  if (isYou)
    return [
      <Button key="edit" label="Edit profile" mode="Secondary" onClick={() => open('profileEdit')} />,
      chat,
      state === 'error' && reload,
    ]

  const more = <More key="more" unfollow={unfollow} username={username} />
  const accept = (
    <WaitingButton key="accept" label="Accept" type="Success" waitingKey={waitingKey} onClick={follow} />
  )
  // Whoever taps where "Chat" always stands must not vouch for somebody by that.
  if (isFollowed && state === 'needsUpgrade') return [accept, chat, more]
  if (isFollowed && state !== 'valid') return [accept, reload, more]
  if (state === 'error') return [reload, chat, more]
  return [
    <FollowButton
      key="follow"
      following={isFollowed}
      followsYou={isFollower}
      waitingKey={waitingKey}
      onFollow={follow}
      onUnfollow={unfollow}
    />,
    chat,
    more,
  ]
}

const More = ({unfollow, username}: Props & Pick<Following, 'unfollow'>) => {
  const dispatch = useDispatch()
  const person = usePerson(username)
  const isBot = useSelector(({chat2}) => chat2.featuredBotsMap.has(username))
  const pay = (isRequest: boolean) => () =>
    dispatch(
      createOpenSendRequestForm({from: noAccountID, isRequest, recipientType: 'zarnithUser', to: username})
    )
  const {popup, toggleShowingPopup} = useMenu(() => ({
    items: [
      isBot
        ? {
            icon: 'iconfont-nav-2-robot',
            onClick: () => person.open({props: {botUsername: username}, selected: 'chatInstallBotPick'}),
            title: 'Install bot in team or chat',
          }
        : {
            icon: 'iconfont-people',
            onClick: () => person.open({props: {username}, selected: 'profileAddToTeam'}),
            title: 'Add to team...',
          },
      {icon: 'iconfont-stellar-send', onClick: pay(false), title: 'Send Lumens (XLM)'},
      {icon: 'iconfont-stellar-request', onClick: pay(true), title: 'Request Lumens (XLM)'},
      {icon: 'iconfont-folder-open', onClick: person.openPrivateFolder, title: 'Open private folder'},
      {icon: 'iconfont-folder-public', onClick: person.browsePublicFolder, title: 'Browse public folder'},
      person.isFollowed &&
        person.state !== 'valid' && {
          icon: 'iconfont-hand-wave',
          onClick: unfollow,
          title: 'Unfollow',
        },
      {
        danger: true,
        icon: 'iconfont-remove',
        onClick: person.manageBlocking,
        title: person.hidFromFollowers ? 'Manage blocking' : 'Block',
      },
    ],
  }))
  return (
    <>
      <Button icon="iconfont-ellipsis" mode="Secondary" hint="More actions" onClick={toggleShowingPopup} />
      {popup}
    </>
  )
}

const useStyles = styleSheetCreate(() => ({bar: {flexWrap: 'wrap', minHeight: 44}}))
