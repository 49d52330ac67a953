import type {ReactNode} from 'react'
import type {Ordinal} from '@/constants/chat'
import {WrapperJourneyCard} from './journey-card'
import {WrapperPlaceholder} from './placeholder'
import {PlainRow} from './plain-row'
import {SystemRow} from './system'
import {WrapperText} from './text'

type MessageRow = (props: {ordinal: Ordinal}) => ReactNode

/** By what a message is; each row is loaded when its kind is first drawn. */
const rows: {readonly [renderType: string]: (() => MessageRow) | undefined} = {
  'attachment:audio': () => PlainRow,
  'attachment:file': () => PlainRow,
  'attachment:image': () => PlainRow,
  'attachment:video': () => PlainRow,
  journeycard: () => WrapperJourneyCard,
  pin: () => SystemRow,
  placeholder: () => WrapperPlaceholder,
  requestPayment: () => PlainRow,
  sendPayment: () => PlainRow,
  setChannelname: () => SystemRow,
  setDescription: () => SystemRow,
  systemAddedToTeam: () => SystemRow,
  systemChangeAvatar: () => SystemRow,
  systemChangeRetention: () => SystemRow,
  systemCreateTeam: () => SystemRow,
  systemGitPush: () => SystemRow,
  systemInviteAccepted: () => SystemRow,
  systemJoined: () => SystemRow,
  systemLeft: () => SystemRow,
  systemNewChannel: () => SystemRow,
  systemSBSResolved: () => SystemRow,
  systemSimpleToComplex: () => SystemRow,
  systemText: () => SystemRow,
  systemUsersAddedToConversation: () => SystemRow,
  text: () => WrapperText,
}

/** Nothing for what isn't drawn, as a deleted message. */
export const getMessageRender = (renderType: string) => rows[renderType]?.()
