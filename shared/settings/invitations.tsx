import {useState} from 'react'
import {
  Avatar,
  Box2,
  Button,
  ConnectedUsernames,
  CopyText,
  Divider,
  ErrorLine,
  LoadFailed,
  NewInput,
  Text,
} from '@/common-adapters'
import {
  createInvitesClearError,
  createInvitesReclaim,
  createInvitesRefresh,
  createInvitesSend,
} from '@/constants/actions/settings'
import type {ScreenProps} from '@/constants/routes/route-table'
import type {Invite} from '@/constants/settings/invites'
import {globalStyles} from '@/styles'
import {useSelector} from '@/util/container'
import {useCall} from '@/util/use-call'
import {useLoadAction} from '@/util/use-load-action'
import {useNavigate} from '@/util/use-navigate'
import {useCleanSlate} from './hooks'
import {SettingsPage, SettingsSection} from './layout'

export const Invitations = () => {
  const {acceptedInvites, error, pendingInvites} = useSelector(({settings}) => settings.invites)
  const load = useLoadAction(createInvitesRefresh())
  const [email, setEmail] = useState('')
  const [message, setMessage] = useState('')
  const send = useCall(() => createInvitesSend({email, message}))
  useCleanSlate(createInvitesClearError)
  return (
    <SettingsPage>
      <SettingsSection title="Invite a friend">
        <NewInput
          keyboardType="email-address"
          placeholder="Their email address"
          value={email}
          onChangeText={setEmail}
        />
        <NewInput placeholder="A message (optional)" value={message} onChangeText={setMessage} />
        <Button
          disabled={!email.trim()}
          label="Send invitation"
          waiting={send.waiting}
          onClick={send.submit}
        />
        <ErrorLine error={error} />
      </SettingsSection>
      {pendingInvites.length + acceptedInvites.length > 0 && <Divider />}
      {load.error && <LoadFailed error={load.error} what="your invitations" onRetry={load.reload} />}
      {pendingInvites.length > 0 && (
        <SettingsSection title="Pending">
          {pendingInvites.map(invite => (
            <PendingInvite key={invite.id} invite={invite} />
          ))}
        </SettingsSection>
      )}
      {acceptedInvites.length > 0 && (
        <SettingsSection title="Accepted">
          {acceptedInvites.map(({id, username}) => (
            <Box2 key={id} direction="horizontal" gap="tiny">
              <Avatar size={32} username={username} />
              <ConnectedUsernames type="BodyBold" usernames={username} onUsernameClicked="profile" />
            </Box2>
          ))}
        </SettingsSection>
      )}
    </SettingsPage>
  )
}

const PendingInvite = ({invite: {email, id, url}}: {invite: Invite}) => {
  const {open} = useNavigate()
  const reclaim = useCall(() => createInvitesReclaim({inviteId: id}))
  const show = () => open({props: {email, link: url}, selected: 'inviteSent'})
  return (
    <>
      <Box2 direction="horizontal" gap="tiny">
        <Text lineClamp={1} style={globalStyles.flexOne} type="BodySemibold" onClick={show}>
          {email || url}
        </Text>
        <Button small label="Reclaim" mode="Secondary" waiting={reclaim.waiting} onClick={reclaim.submit} />
      </Box2>
      <ErrorLine error={reclaim.error} />
    </>
  )
}

export const InviteGenerated = ({route: {params}}: ScreenProps<'inviteSent'>) => (
  <SettingsPage>
    <SettingsSection>
      <Text heading type="Body">{`${params.email} can sign up with this link:`}</Text>
      <CopyText text={params.link} />
    </SettingsSection>
  </SettingsPage>
)
