/*
 * Serves the settings pages that go through the web server: notification subscriptions and
 * invitations, both kept with the calling user's settings. Choices are stored under the keys the
 * client sends and are laid over the table of offers when read. Invitations are added, listed and
 * cancelled in one list.
 */
import {refusal} from '../error'
import {idOf} from '../id'
import type {Endpoints} from '../web-api'
import {settingsOf} from './state'

/** What the web server can tell a user of, by the way that it takes. */
const offers = {
  app_push: {follow: 'Someone follows you', team_request: 'Someone asks to join one of your teams'},
  email: {
    follow: 'Someone follows you',
    missed_messages: 'You have unread messages',
    news: 'There is news about Zarnith',
    proof_broken: 'One of your proofs breaks',
  },
}

export const settingsEndpoints: Endpoints = {
  'account/subscribe': (args, world, {me}) => {
    // Only '1' switches a key on. Keys look like 'follow|email' for one kind and 'unsub|email' for
    // a whole group, the same form in which they are read back.
    for (const [key, value] of args) settingsOf(world, me).subscriptions.set(key, value === '1')
    return undefined
  },
  'account/subscriptions': (_args, world, {me}) => {
    const {subscriptions} = settingsOf(world, me)
    const groups = Object.entries(offers).map(([group, offered]) => {
      const settings = Object.entries(offered).map(([name, description]) => ({
        description,
        description_h: description,
        name,
        subscribed: subscriptions.get(`${name}|${group}`) ?? true,
      }))
      // What was never chosen counts as subscribed, and a group as not unsubscribed. After
      // 'follow|email' is sent as '0', that one entry turns false and the others stay true.
      return [group, {settings, unsub: subscriptions.get(`unsub|${group}`) ?? false}]
    })
    return {notifications: Object.fromEntries(groups)}
  },
  cancel_invitation: (args, world, {me}) => {
    const settings = settingsOf(world, me)
    const open = settings.invitations.find(sent => sent.invitation_id === args.get('invitation_id'))
    // An invitation that carries a uid can no longer be withdrawn, just like one that is not in
    // the list.
    if (!open || open.uid) throw refusal('scgeneric', 'This invitation is no longer open.')
    settings.invitations = settings.invitations.filter(sent => sent !== open)
    return undefined
  },
  invitations_sent: (_args, world, {me}) => ({invitations: settingsOf(world, me).invitations}),
  send_invitation: (args, world, {me}) => {
    const email = args.get('email') ?? ''
    if (!email.includes('@')) throw refusal('scbademail', 'This is no e-mail address.')
    // The time is part of the text, so inviting the same address again later gives another id.
    const invitation_id = idOf(`${me} invites ${email} ${Date.now()}`)
    const ctime = Math.floor(Date.now() / 1000)
    settingsOf(world, me).invitations.push({ctime, email, invitation_id, uid: '', username: ''})
    return {invitation_id}
  },
}
