import {useEffect} from 'react'
import {StyleSheet} from 'react-native'
import {createShowUser} from '@/constants/actions/tracker'
import {followsYou, followThem, getDetails, waitingKey} from '@/constants/tracker'
import {useDispatch, useSelector} from '@/util/container'
import {Button} from '../buttons/button'
import {FollowButton} from '../buttons/follow-button'
import {useFollow} from '../buttons/use-follow'
import {WaveButton} from '../buttons/wave-button'
import {ErrorLine} from '../notices/error-text'
import {Text} from '../text/text'

const check = (username: string) => createShowUser({asTracker: false, skipNav: true, username})

/** Follows a contact who has joined, or greets them. They wrap in the row of their parent. */
export const ContactButtons = ({username}: {username: string}) => {
  const dispatch = useDispatch()
  const {guiID, reason, state} = useSelector(root => getDetails(root, username))
  const {error, follow, unfollow} = useFollow(username)
  const isFollowed = useSelector(root => followThem(root, username))
  const isFollower = useSelector(root => followsYou(root, username))
  // To follow somebody is to sign their proofs, so those are checked first.
  useEffect(() => {
    if (!guiID) dispatch(check(username))
  }, [dispatch, guiID, username])
  if (state === 'error')
    return (
      <>
        <Button small label="Reload" mode="Secondary" onClick={() => dispatch(check(username))} />
        <Text style={styles.failure} type="BodySmallError">
          {reason}
        </Text>
      </>
    )
  return (
    <>
      <FollowButton
        small
        disabled={state === 'unknown' || state === 'checking'}
        following={isFollowed}
        followsYou={isFollower}
        // Room for the longest label that it gets, so that the wave beside it stays in its place.
        style={{minWidth: isFollower ? 124 : 110}}
        waitingKey={waitingKey}
        onFollow={follow}
        onUnfollow={unfollow}
      />
      <WaveButton small username={username} />
      <ErrorLine error={error} />
    </>
  )
}

const styles = StyleSheet.create({failure: {alignSelf: 'center'}})
