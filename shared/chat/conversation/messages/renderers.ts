/*
 * Picks the component that draws a message from its render type, a string such as "text" or
 * "attachment:image". The table holds functions that return components, so an imported component
 * is read at lookup and not while the table is built. Kinds that look alike share a component,
 * which has to tell them apart by the message itself.
 */
import type {ReactNode} from 'react'
import type {Ordinal} from '@/constants/chat'
import {
  WrapperAttachmentAudio,
  WrapperAttachmentFile,
  WrapperAttachmentImage,
  WrapperAttachmentVideo,
} from './attachment'
import {WrapperJourneyCard} from './journey-card'
import {WrapperPayment} from './payment'
import {WrapperPlaceholder} from './placeholder'
import {SystemRow} from './system'
import {WrapperText} from './text'

/**
 * A row is given no more than the ordinal and finds its message by itself. Repeated lookups of a
 * kind return the same component, so React keeps the mounted row and its state.
 */
type MessageRow = (props: {ordinal: Ordinal}) => ReactNode

/** By what a message is; each row is loaded when its kind is first drawn. */
const rows: {readonly [renderType: string]: (() => MessageRow) | undefined} = {
  'attachment:audio': () => WrapperAttachmentAudio,
  'attachment:file': () => WrapperAttachmentFile,
  'attachment:image': () => WrapperAttachmentImage,
  'attachment:video': () => WrapperAttachmentVideo,
  journeycard: () => WrapperJourneyCard,
  // A new kind of notice needs an entry here and a case in the switch behind SystemRow. With
  // either one missing, nothing is drawn.
  pin: () => SystemRow,
  placeholder: () => WrapperPlaceholder,
  requestPayment: () => WrapperPayment,
  sendPayment: () => WrapperPayment,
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
