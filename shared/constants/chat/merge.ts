import deepEqual from 'fast-deep-equal/es6'
import {HiddenString} from '@/util/hidden-string'
import {sameItems} from '@/util/memoize'
import {isGone} from './message-queries'
import type {MessageAttachment} from './records/attachment'
import type {Message} from './records/message'

const sameCollection = (a: unknown, b: unknown) => {
  if (Array.isArray(a) && Array.isArray(b)) return sameItems(a, b)
  if (a instanceof Set && b instanceof Set) return sameItems([...a], [...b])
  if (a instanceof Map && b instanceof Map)
    return sameItems([...a.keys()], [...b.keys()]) && sameItems([...a.values()], [...b.values()])
  return false
}

const sameHidden = (a: unknown, b: unknown) =>
  a instanceof HiddenString && b instanceof HiddenString && a.stringValue() === b.stringValue()

/** How to tell whether a field changed, where a new object may say the same as the old one. */
const comparisons: {readonly [field: string]: (a: unknown, b: unknown) => boolean} = {
  audioAmps: sameCollection,
  bodySummary: sameHidden,
  decoratedText: sameHidden,
  mentionsAt: sameCollection,
  mentionsChannelName: sameCollection,
  reactions: sameCollection,
  text: sameHidden,
  unfurls: deepEqual,
}

/**
 * The record to store when a message comes again: the stored one if nothing changed, else the incoming one
 * with every field that did not change taken from the stored one.
 */
export const mergeMessage = (stored: Message | null | undefined, incoming: Message): Message => {
  if (!stored || stored.id !== incoming.id || stored.type !== incoming.type) return incoming
  const before: Record<string, unknown> = {...stored}
  const after: Record<string, unknown> = {...incoming}
  const kept: Record<string, unknown> = {}
  let changed = false
  for (const field of new Set([...Object.keys(before), ...Object.keys(after)])) {
    if (before[field] === after[field]) continue
    if (comparisons[field]?.(before[field], after[field])) kept[field] = before[field]
    else changed = true
  }
  return changed ? Object.assign({...incoming}, kept) : stored
}

/** What only this device knows of an attachment that the service has numbered. */
const keepTransfer = (stored: MessageAttachment, incoming: MessageAttachment): MessageAttachment => {
  const {downloadPath, transferErrMsg, transferProgress, transferState} = stored
  return {
    ...incoming,
    downloadPath,
    previewURL: incoming.previewURL || stored.previewURL,
    transferErrMsg,
    transferProgress,
    transferState: transferState === 'remoteUploading' ? null : transferState,
  }
}

const upgradeAttachment = (stored: MessageAttachment, incoming: MessageAttachment): MessageAttachment => {
  const {id, ordinal, previewURL} = stored
  // Until the service has numbered it, only the preview on this device is worth keeping.
  return id
    ? {...keepTransfer(stored, incoming), id, ordinal}
    : {...incoming, ordinal, previewURL: previewURL || incoming.previewURL}
}

/**
 * The record to store when an incoming message is a later version of a stored one. It always stands where
 * the stored one stood, so that the thread's order still points at it.
 */
export const upgradeMessage = (stored: Message, incoming: Message): Message => {
  // What comes late brings back nothing that has gone, and has sent what is sent already.
  const isLate =
    !!stored.id && (incoming.id ? isGone(stored) && !isGone(incoming) : stored.type === incoming.type)
  if (isLate || (incoming.type === 'placeholder' && stored.type !== 'placeholder')) return stored
  return stored.type === 'attachment' && incoming.type === 'attachment'
    ? upgradeAttachment(stored, incoming)
    : {...incoming, ordinal: stored.ordinal}
}

/** The record to store when a message comes again with a page that takes the place of the whole thread. */
export const reloadMessage = (stored: Message | undefined, incoming: Message): Message =>
  mergeMessage(
    stored,
    stored?.type === 'attachment' && incoming.type === 'attachment' && incoming.id
      ? keepTransfer(stored, incoming)
      : incoming
  )
