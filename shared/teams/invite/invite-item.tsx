/*
 * Draws one invite link with its address to copy, its role and validity, and an action that
 * expires it. Expiring removes the pending invite by the link's ID; the item keeps no validity of
 * its own and follows the link passed in. While the removal runs, a spinner replaces the action
 * and copying is disabled.
 */
import {Box, ConnectedUsernames, CopyText, ErrorBanner, ProgressIndicator, Text} from '@/common-adapters'
import {createRemovePendingInvite} from '@/constants/actions/teams'
import type {OfTeam} from '@/constants/actions/teams/of-team'
import type {InviteLink} from '@/constants/teams/invites'
import {borderRadius, globalMargins, styleSheetCreate} from '@/styles'
import {useSelector} from '@/util/container'
import {useCall} from '@/util/use-call'

export const InviteItem = ({
  inviteLink,
  showDetails,
  teamID,
}: OfTeam & {inviteLink: InviteLink; showDetails?: boolean}) => {
  const {creatorUsername, id, isValid, lastJoinedUsername, numUses, role, url, validityDescription} =
    inviteLink
  const styles = useStyles()
  // Decides between "you" and a clickable username for the creator.
  const isYours = useSelector(({config}) => config.username === creatorUsername)
  // The error is kept here and shown inside the box, so a failed removal appears at the link it
  // concerns.
  const {error, submit, waiting} = useCall(() => createRemovePendingInvite({inviteID: id, teamID}), {
    onlyOnce: true,
  })
  // Shared by the creator and the latest person to join, so both names look and act alike within
  // the sentence.
  const user = (name: string) => (
    <ConnectedUsernames
      colorFollowing
      inline
      type="BodySmallBold"
      usernames={name}
      onUsernameClicked="profile"
    />
  )
  return (
    <Box style={styles.box}>
      <CopyText disabled={!isValid || waiting} text={url} />
      <Text type="BodySmall">{`Invites as ${role} • ${validityDescription}`}</Text>
      {showDetails && (
        <Text type="BodySmall">
          Created by {isYours ? 'you' : user(creatorUsername)} • {numUses.toLocaleString()} joined
          {!!lastJoinedUsername && <>, most recently {user(lastJoinedUsername)}</>}
        </Text>
      )}
      {isValid &&
        (waiting ? (
          <ProgressIndicator />
        ) : (
          <Text type="BodySmallPrimaryLink" onClick={() => submit()}>
            Expire now
          </Text>
        ))}
      <ErrorBanner error={error} />
    </Box>
  )
}

const useStyles = styleSheetCreate(colors => ({
  box: {
    borderColor: colors.black_10,
    borderRadius,
    borderWidth: 1,
    gap: globalMargins.xtiny,
    padding: globalMargins.tiny,
  },
}))
