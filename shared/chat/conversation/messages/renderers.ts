import type {ReactNode} from 'react'
import type {Ordinal} from '@/constants/chat'
import {PlainRow} from './plain-row'
import {WrapperText} from './text'

type MessageRow = (props: {ordinal: Ordinal}) => ReactNode

/** By what a message is; each row is loaded when its kind is first drawn. */
const rows: {readonly [renderType: string]: (() => MessageRow) | undefined} = {
  'attachment:audio': () => PlainRow,
  'attachment:file': () => PlainRow,
  'attachment:image': () => PlainRow,
  'attachment:video': () => PlainRow,
  journeycard: () => PlainRow,
  pin: () => PlainRow,
  placeholder: () => PlainRow,
  requestPayment: () => PlainRow,
  sendPayment: () => PlainRow,
  setChannelname: () => PlainRow,
  setDescription: () => PlainRow,
  systemAddedToTeam: () => PlainRow,
  systemChangeAvatar: () => PlainRow,
  systemChangeRetention: () => PlainRow,
  systemCreateTeam: () => PlainRow,
  systemGitPush: () => PlainRow,
  systemInviteAccepted: () => PlainRow,
  systemJoined: () => PlainRow,
  systemLeft: () => PlainRow,
  systemNewChannel: () => PlainRow,
  systemSBSResolved: () => PlainRow,
  systemSimpleToComplex: () => PlainRow,
  systemText: () => PlainRow,
  systemUsersAddedToConversation: () => PlainRow,
  text: () => WrapperText,
}

/** Nothing for what isn't drawn, as a deleted message. */
export const getMessageRender = (renderType: string) => rows[renderType]?.()
