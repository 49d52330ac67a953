/*
 * Shows the team invitation held in the store and lets the user accept it or leave it for later.
 * While the store has neither details nor an error, the card requests the details; until they
 * arrive it shows a spinner, or the error with a retry. Accepting dispatches a join that carries
 * the invite key, and the result comes back through join fields in the store that the typed-name
 * dialog reads too. A local flag therefore ties waiting and success to this card's own request.
 */
import {useEffect, useState} from 'react'
import {
  Avatar,
  BackLock,
  Box2,
  Button,
  CancelLink,
  ConnectedUsernames,
  ErrorLine,
  footerWith,
  Modal,
  OpenMeta,
  ProgressIndicator,
  Text,
  useLock,
} from '@/common-adapters'
import {createJoinTeam, createOpenInviteLink, createRequestInviteLinkDetails} from '@/constants/actions/teams'
import type {InviteLinkDetails} from '@/constants/protocol/calls/team-records'
import type {TeamInviteDetails} from '@/constants/teams/invites'
import {partsToTeamname} from '@/constants/teams/names'
import {joinTeamWaitingKey} from '@/constants/teams/waiting-keys'
import {useAnyWaiting, useDispatch, useSelector} from '@/util/container'
import {useNavigate} from '@/util/use-navigate'
import {describeMemberCount} from '@/util/words'
import {Centered, Success} from './success'

/**
 * Draws only what the details hold: the open-team mark and the description are left out when
 * `teamIsOpen` is false or `teamDesc` is empty, and the avatar override is undefined when
 * `teamAvatars` is missing.
 */
const Invitation = ({details}: {details: InviteLinkDetails}) => {
  const {inviterUsername, teamAvatars, teamDesc, teamIsOpen, teamName, teamNumMembers} = details
  const teamname = partsToTeamname(teamName)
  return (
    <>
      <Avatar isTeam imageOverrideUrl={teamAvatars?.['square_192']} size={96} teamname={teamname} />
      {teamIsOpen && <OpenMeta />}
      <Box2 alignItems="center" direction="vertical" gap="xtiny">
        <Text center type="Header">{`Join ${teamname}`}</Text>
        <Text type="BodySmall">{describeMemberCount(teamNumMembers)}</Text>
      </Box2>
      {!!teamDesc && (
        <Text center lineClamp={20} type="Body">
          {teamDesc}
        </Text>
      )}
      <Box2 direction="horizontal" gap="xtiny">
        <Avatar size={16} username={inviterUsername} />
        <Text type="BodySmall">
          <ConnectedUsernames
            colorFollowing
            inline
            type="BodySmallBold"
            usernames={inviterUsername}
            onUsernameClicked="profile"
          />
          {' invited you.'}
        </Text>
      </Box2>
    </>
  )
}

const Card = ({inviteDetails, inviteID, inviteKey}: TeamInviteDetails) => {
  const dispatch = useDispatch()
  const {close} = useNavigate()
  // One field serves two stages. Before the details arrive it replaces the spinner and brings up
  // Retry; afterwards it appears under the buttons as the join error.
  const error = useSelector(({teams}) => teams.errorInTeamJoin)
  const success = useSelector(({teams}) => teams.teamJoinSuccess)
  // Until then the store tells of an earlier request.
  const [hasAccepted, setAccepted] = useState(false)
  // The waiting key is shared with the other join dialog, so a request started there must not lock
  // this card.
  const waiting = useAnyWaiting(joinTeamWaitingKey) && hasAccepted
  const isShut = useLock(waiting)
  // An error counts as informed too. Without that, a failed request would leave the effect free to
  // ask again; a new attempt is left to the Retry button, which opens the link afresh with the
  // same ID and key.
  const isInformed = !!inviteDetails || !!error
  useEffect(() => {
    if (!isInformed) dispatch(createRequestInviteLinkDetails())
  }, [dispatch, isInformed])

  const join = () => {
    // The invite key travels in the `teamname` field, with `deeplink` set; no real team name is
    // sent.
    dispatch(createJoinTeam({deeplink: true, teamname: inviteKey}))
    setAccepted(true)
  }
  if (!inviteDetails)
    return (
      <Modal header={{hideBorder: true, leftButton: <CancelLink onClick={close} />}}>
        <Centered>
          {!error && <ProgressIndicator type="Huge" />}
          <Text center type={error ? 'BodySmallError' : 'BodySmall'}>
            {error ? `ERROR: ${error}` : 'Loading...'}
          </Text>
          {!!error && (
            <Button
              small
              label="Retry"
              mode="Secondary"
              onClick={() => dispatch(createOpenInviteLink({inviteID, inviteKey}))}
            />
          )}
        </Centered>
      </Modal>
    )
  // Success alone is not enough, since it may be left over from an earlier join. Both the user's
  // press and the store's success are needed before the card changes.
  if (hasAccepted && success)
    return (
      <Modal footer={footerWith({label: 'Close', onClick: close, type: 'Dim'})}>
        <Success teamname={partsToTeamname(inviteDetails.teamName)} />
      </Modal>
    )
  // With an empty key the join button is disabled, and this message takes the place of whatever
  // error the store holds.
  const problem = inviteKey ? error : 'A part of this link is missing. To join, ask for the full link.'
  return (
    <Modal>
      {isShut && <BackLock />}
      <Centered>
        <Invitation details={inviteDetails} />
        <Box2 fullWidth direction="vertical" gap="tiny">
          <Button
            fullWidth
            disabled={!inviteKey}
            label="Join team"
            type="Success"
            waiting={waiting}
            onClick={join}
          />
          <Button fullWidth disabled={isShut} label="Later" type="Dim" onClick={close} />
        </Box2>
        <ErrorLine center error={problem} />
      </Centered>
    </Modal>
  )
}

/**
 * Both ID and key go into the React key, so a change in either mounts a new `Card` with
 * `hasAccepted` back at false.
 */
export const JoinFromInvite = () => {
  const link = useSelector(({teams}) => teams.teamInviteDetails)
  // The user's yes to one link is none to the next.
  return <Card key={`${link.inviteID} ${link.inviteKey}`} {...link} />
}
