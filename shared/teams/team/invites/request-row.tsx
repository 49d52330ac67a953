/*
 * Shows one person waiting for a decision, who either asked to join or is a member whose account
 * was reset. The missing request time marks the second case and changes the labels, the tag and
 * the action behind a refusal. Approving opens a role picker, and confirming a role there submits
 * the addition. Both decisions go through one call, so they share one waiting state and one error
 * banner.
 */
import {useState} from 'react'
import {shallowEqual} from 'react-redux'
import {Avatar, Box2, Button, ConnectedUsernames, ErrorBanner, Meta, Text} from '@/common-adapters'
import {createPreviewConversation} from '@/constants/actions/chat'
import {createShowUserProfile} from '@/constants/actions/profile'
import {createAddToTeam, createIgnoreRequest, createRemoveMember} from '@/constants/actions/teams'
import type {OfTeam} from '@/constants/actions/teams/of-team'
import {isLargeScreen} from '@/constants/platform'
import {getDisabledReasonsForRolePicker} from '@/constants/teams/role-picker'
import {getTeamMeta, isBigTeam} from '@/constants/teams/selectors'
import {globalStyles, useColors} from '@/styles'
import type {Action} from '@/util/action'
import {useDispatch, useSelector} from '@/util/container'
import {formatTimeRelativeToNow} from '@/util/format-time'
import {useCall} from '@/util/use-call'
import {MenuHeader} from '../../common/menu-header'
import {MoreButton} from '../../common/more-button'
import {Row} from '../../common/row'
import {FloatingRolePicker, sendNotificationFooter} from '../../role-picker'
import type {Role} from '../../role-picker/abilities'

interface Props extends OfTeam {
  /** When they asked to join, in seconds. Who has reset their account hasn't asked. */
  ctime?: number
  fullName: string
  username: string
}

export const RequestRow = ({ctime, fullName, teamID, username}: Props) => {
  const colors = useColors()
  const dispatch = useDispatch()
  const {teamname} = useSelector(state => getTeamMeta(state, teamID))
  const isBig = useSelector(state => isBigTeam(state, teamID))
  // Compared field by field, so a new object with the same reasons doesn't render the row again.
  const disabledRoles = useSelector(
    state => getDisabledReasonsForRolePicker(state, teamID, username),
    shallowEqual
  )
  const [isPicking, setPicking] = useState(false)
  const [announces, setAnnounces] = useState(true)
  // Compared with undefined rather than tested for truth, so a time of 0 would still count as a
  // request.
  const reset = ctime === undefined
  // The function passes its argument straight through: the caller builds the action, and this one
  // call tracks whichever decision was made.
  const {error, submit, waiting} = useCall((decision: Action) => decision)
  // Someone who has reset is still among the team's members and so has to be removed, whereas a
  // request is merely ignored.
  const deny = () =>
    submit(reset ? createRemoveMember({teamID, username}) : createIgnoreRequest({teamID, teamname, username}))
  // The picker closes before the call starts, so progress and failure show on the row behind it.
  // The announcement is switched off for a reset account here as well, because its checkbox is
  // hidden in that case while its state stays true from the start.
  const admit = (role: Role) => {
    setPicking(false)
    submit(
      createAddToTeam({
        sendChatNotification: announces && !reset,
        teamID,
        users: [{assertion: username, role}],
      })
    )
  }
  const label = reset ? 'Readmit' : 'Approve'
  // The checkbox wording depends on the kind of team: a big one names the #general channel,
  // another its team chat.
  const footer = (
    <>
      <Text center type="BodySmall">
        {username} will be let into {teamname} with this role.
      </Text>
      {!reset &&
        sendNotificationFooter(
          isBig ? 'Announce them in #general' : 'Announce them in team chat',
          announces,
          setAnnounces
        )}
    </>
  )
  // The button and the "check" menu item both just open the picker; nothing is submitted until a
  // role is confirmed. The request time is multiplied by 1000 because the formatter is given
  // milliseconds: 1,700,000,000 seconds becomes 1,700,000,000,000.
  const buttons = (
    <>
      <Button small label={label} type="Success" waiting={waiting} onClick={() => setPicking(true)} />
      <MoreButton
        header={
          <MenuHeader
            fullName={fullName}
            label={
              reset ? 'Reset their account' : `Requested to join ${formatTimeRelativeToNow(ctime * 1000)}`
            }
            username={username}
          />
        }
        items={[
          'Divider',
          {
            icon: 'iconfont-chat',
            // Leaves the request undecided; it asks for a conversation with this one person.
            onClick: () =>
              dispatch(createPreviewConversation({participants: [username], reason: 'teamInvite'})),
            title: 'Chat',
          },
          {icon: 'iconfont-check', onClick: () => setPicking(true), title: label},
          {
            danger: true,
            icon: 'iconfont-block',
            onClick: deny,
            subTitle: "They won't be notified",
            title: reset ? 'Remove' : 'Deny',
          },
        ]}
      />
    </>
  )
  // The full name is left out of the row on small screens but remains in the menu's header. The
  // picker stays mounted and is opened through its prop, so cancelling leaves the announcement
  // choice as it was.
  return (
    <>
      <Row
        after={buttons}
        before={<Avatar size={32} username={username} />}
        isDimmed={waiting}
        onClick={() => dispatch(createShowUserProfile({username}))}
      >
        <ConnectedUsernames colorFollowing type="BodyBold" usernames={username} onUsernameClicked="profile" />
        <Box2 fullWidth alignItems="center" direction="horizontal" gap="xtiny" style={globalStyles.flexWrap}>
          <Meta
            backgroundColor={reset ? colors.red : colors.orange}
            size="Small"
            title={reset ? 'locked out' : 'please decide'}
          />
          {isLargeScreen && (
            <Text lineClamp={1} type="BodySmall">
              {fullName}
            </Text>
          )}
        </Box2>
      </Row>
      <ErrorBanner error={error} />
      <FloatingRolePicker
        disabledRoles={disabledRoles}
        footerComponent={footer}
        open={isPicking}
        onCancel={() => setPicking(false)}
        onConfirm={admit}
      />
    </>
  )
}
