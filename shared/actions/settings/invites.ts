import {createNavigateAppend} from '@/constants/actions/route-tree'
import {createInvitesRefresh, createInvitesRefreshed, createInvitesSent} from '@/constants/actions/settings'
import {apiserverGetWithSessionRpcPromise, apiserverPostRpcPromise} from '@/constants/protocol/zarnith1'
import {type Invite, inviteLink} from '@/constants/settings/invites'
import {settingsWaitingKey} from '@/constants/settings/waiting-keys'
import {convertToError} from '@/engine/errors'
import {latestOnly} from '@/util/latest-only'
import {listenAction} from '@/util/listener'
import {lookingFirst} from '../looking-first'
import {onPage} from '../on-page'

interface SentInvitation {
  ctime: number
  email: string
  invitation_id: string
  uid: string
  username: string
}

const toInvite = ({ctime, email, invitation_id: id, uid, username}: SentInvitation): Invite => ({
  created: ctime,
  email,
  id,
  type: username && uid ? 'accepted' : 'pending',
  uid,
  url: inviteLink(id),
  username,
})

const readInvites = async () => {
  const params = {args: [], endpoint: 'invitations_sent'}
  const {body} = await apiserverGetWithSessionRpcPromise(params, settingsWaitingKey)
  const {invitations}: {invitations: ReadonlyArray<SentInvitation>} = JSON.parse(body)
  return invitations.map(toInvite)
}

export const initInvites = () => {
  const latest = latestOnly()
  listenAction('settings:invitesRefresh', (_state, _action, api) =>
    latest(api, async () => {
      const all = await readInvites()
      const acceptedInvites = all.filter(({type}) => type === 'accepted')
      const pendingInvites = all.filter(({type}) => type === 'pending')
      return createInvitesRefreshed({invites: {acceptedInvites, pendingInvites}})
    })
  )

  const unlessSent = lookingFirst<string>()
  listenAction('settings:invitesSend', async ({settings}, {payload: {email, message}}, api) => {
    const address = email.trim()
    const args = [{key: 'email', value: address}]
    if (message) args.push({key: 'invitation_message', value: message})
    try {
      const older = settings.invites.pendingInvites.map(({id}) => id)
      const find = async () =>
        (await readInvites()).find(invite => invite.email === address && !older.includes(invite.id))?.url
      const link = await unlessSent(args, find, async () => {
        const params = {args, endpoint: 'send_invitation'}
        const {body} = await apiserverPostRpcPromise(params, settingsWaitingKey)
        return inviteLink(JSON.parse(body).invitation_id)
      })
      return [
        createInvitesSent(),
        createNavigateAppend({path: [{props: {email, link}, selected: 'inviteSent'}]}),
        createInvitesRefresh(),
      ]
    } catch (error) {
      const show = createInvitesSent({error: convertToError(error)})
      return [onPage(api, error, show), createInvitesRefresh()]
    }
  })

  // Also a refusal tells that the list has changed.
  listenAction('settings:invitesReclaim', async (_state, {payload: {inviteId}}, {dispatch}) => {
    const params = {args: [{key: 'invitation_id', value: inviteId}], endpoint: 'cancel_invitation'}
    await apiserverPostRpcPromise(params, settingsWaitingKey).finally(() => dispatch(createInvitesRefresh()))
  })
}
