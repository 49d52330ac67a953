import {useEffect, useState} from 'react'
import {createShowUserProfile} from '@/constants/actions/profile'
import {createShowUser} from '@/constants/actions/tracker'
import {getDetails, waitingKey} from '@/constants/tracker'
import {globalMargins, padding, styleSheetCreate} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import {ChatButton} from '../../buttons/chat-button'
import {FollowButton} from '../../buttons/follow-button'
import {useFollow} from '../../buttons/use-follow'
import {Box2} from '../../layout/box'
import {ProgressIndicator} from '../../loading/progress-indicator'
import {ErrorLine} from '../../notices/error-text'
import {Text} from '../../text/text'
import {ConnectedNameWithIcon} from '../name-with-icon/connected'
import {ServiceIcons} from './service-icons'

interface Props {
  /** The user goes on to the profile or the conversation. */
  onHide: () => void
  username: string
}

/** Who somebody is, in short. */
export const ProfileCard = ({onHide, username}: Props) => {
  const styles = useStyles()
  const dispatch = useDispatch()
  const {assertions, bio, fullname, reason, state} = useSelector(root => getDetails(root, username))
  const isYou = useSelector(({config}) => config.username === username)
  const isFollowed = useSelector(({config}) => config.following.has(username))
  const followsYou = useSelector(({config}) => config.followers.has(username))

  // A check that failed is tried again by the next card, not by this one.
  const [needsCheck] = useState(state === 'unknown' || state === 'error')
  useEffect(() => {
    if (needsCheck) dispatch(createShowUser({asTracker: false, skipNav: true, username}))
  }, [dispatch, needsCheck, username])

  // Once offered the button stays, so that a follow can be taken back.
  const [offersFollow, setOffersFollow] = useState(false)
  const isSound = state === 'valid' && [...assertions.values()].every(proof => proof.state === 'valid')
  if (isSound && !isYou && !isFollowed && !offersFollow) setOffersFollow(true)

  const {error, follow, unfollow} = useFollow(username)
  // Without a word, a check that failed would look like one that found nothing.
  const doubt = state === 'broken' || state === 'error' ? reason : undefined
  return (
    <Box2 fullWidth alignItems="center" direction="vertical" gap="small" style={styles.card}>
      <ConnectedNameWithIcon
        metaTwo={fullname}
        username={username}
        withProfileCardPopup={false}
        onClick={() => {
          dispatch(createShowUserProfile({username}))
          onHide()
        }}
      />
      {state === 'checking' ? (
        <ProgressIndicator type="Large" />
      ) : (
        <>
          {assertions.size > 0 && <ServiceIcons assertions={assertions} />}
          {!!bio && (
            <Text center ellipsizeMode="tail" lineClamp={4} type="Body">
              {bio.replace(/\s/g, ' ')}
            </Text>
          )}
        </>
      )}
      <Box2 direction="horizontal" gap="tiny">
        {offersFollow && (
          <FollowButton
            small
            following={isFollowed}
            followsYou={followsYou}
            waitingKey={waitingKey}
            onFollow={follow}
            onUnfollow={unfollow}
          />
        )}
        <ChatButton small afterClick={onHide} username={username} />
      </Box2>
      <ErrorLine center error={error ?? doubt} />
    </Box2>
  )
}

const useStyles = styleSheetCreate(() => ({
  card: padding(globalMargins.medium, globalMargins.medium, globalMargins.small),
}))
