import {type Message, type MessageAttachment, makeMessageAttachment} from '@/constants/chat'
import {useMessage} from '../contexts'

const missingMessage = makeMessageAttachment()

/** A message can go while it is on view, and is then drawn as an empty one. */
export const asAttachment = (message: Message | null) =>
  message?.type === 'attachment' ? message : missingMessage

export const useAttachmentState = () => useMessage('attachment') ?? missingMessage

export const titleOf = ({decoratedText, title}: MessageAttachment) => decoratedText?.stringValue() || title

/** Without the key the service would offer the file as a download. */
export const playAddress = (url: string) => url && `${url}&contentforce=true`
