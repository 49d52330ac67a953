/*
 * Chooses label, look and handler of a `WaitingButton` by whether somebody is followed already.
 */
import {WaitingButton, type WaitingButtonProps} from './waiting-button'

/**
 * These are spread last, so a `label` or `onClick` among them wins over the chosen one.
 */
type FollowButtonProps = WaitingButtonProps & {
  following: boolean
  followsYou?: boolean
  onFollow?: () => void
  onUnfollow?: () => void
}

/** One press follows somebody, the next one ends it. */
export const FollowButton = ({following, followsYou, onFollow, onUnfollow, ...button}: FollowButtonProps) =>
  following ? (
    <WaitingButton label="Following" mode="Secondary" type="Success" onClick={onUnfollow} {...button} />
  ) : (
    <WaitingButton
      label={followsYou ? 'Follow back' : 'Follow'}
      type="Success"
      onClick={onFollow}
      {...button}
    />
  )
