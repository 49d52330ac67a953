import {webHost} from '../web-links'

export interface Invite {
  /** In seconds since the epoch. */
  created: number
  email: string
  id: string
  type: 'accepted' | 'pending'
  /** Of the account that it has led to. */
  uid: string
  url: string
  username: string
}

export const inviteLink = (id: string) => `${webHost}/inv/${id.slice(0, 10)}`
