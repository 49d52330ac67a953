import type {ReactNode} from 'react'
import type {Ordinal} from '@/constants/chat'
import {WrapperMessage} from '../wrapper'
import {AudioAttachment} from './audio'
import {FileAttachment} from './file'
import {Image2} from './image'
import {VideoAttachment} from './video'

/** The list uses its rows again, but what plays in one must not go on in the next. */
const rowOf =
  (Body: () => ReactNode) =>
  ({ordinal}: {ordinal: Ordinal}) => (
    <WrapperMessage ordinal={ordinal}>
      <Body key={ordinal} />
    </WrapperMessage>
  )

export const WrapperAttachmentAudio = rowOf(AudioAttachment)
export const WrapperAttachmentFile = rowOf(FileAttachment)
export const WrapperAttachmentImage = rowOf(Image2)
export const WrapperAttachmentVideo = rowOf(VideoAttachment)
