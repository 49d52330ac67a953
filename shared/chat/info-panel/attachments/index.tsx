import {type ReactElement, useEffect, useState} from 'react'
import {Box2, Button, ProgressIndicator, SectionDivider, Text} from '@/common-adapters'
import {createLoadAttachmentView} from '@/constants/actions/chat'
import {
  type AttachmentViewInfo,
  type ConversationIDKey,
  type Message,
  type MessageID,
  makeAttachmentViewInfo,
} from '@/constants/chat'
import {GalleryItemTyp} from '@/constants/protocol/chat1/enums'
import {globalMargins} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import {useDepChangeEffect} from '@/util/hooks'
import {chunk} from '@/util/lists'
import {TabList, type TabProps} from '../tab-list'
import {DocViewRow} from './doc-row'
import {linkRows} from './link-row'
import {MediaRow, thumbsPerRow} from './media-row'
import {formMonths} from './months'
import {AttachmentTypeSelector} from './type-selector'

export const Attachments = ({conversationIDKey, ...frame}: TabProps) => {
  const sections = useAttachmentSections(conversationIDKey)
  const rows = sections.flatMap(({key, rows, title}) =>
    title ? [<SectionDivider key={key} label={title} />, ...rows] : rows
  )
  return <TabList {...frame} rows={rows} />
}

const notLoaded: AttachmentViewInfo = {...makeAttachmentViewInfo(), status: 'loading'}

interface AttachmentSection {
  key: string
  /** Told apart by their keys. */
  rows: ReadonlyArray<ReactElement>
  /** The month. */
  title?: string
}

/** The rows of a conversation's gallery. Nothing is loaded until `loadImmediately` holds. */
export const useAttachmentSections = (
  conversationIDKey: ConversationIDKey,
  loadImmediately = true
): ReadonlyArray<AttachmentSection> => {
  const dispatch = useDispatch()
  const [viewType, setViewType] = useState<GalleryItemTyp>(GalleryItemTyp.media)
  const view = useSelector(
    ({chat2}) => chat2.attachmentViewMap.get(conversationIDKey)?.get(viewType) ?? notLoaded
  )
  useEffect(() => {
    if (loadImmediately) dispatch(createLoadAttachmentView({conversationIDKey, viewType}))
  }, [conversationIDKey, dispatch, loadImmediately, viewType])
  // A second panel, opened from one of the pictures, has taken everything with it.
  const isHeld = useSelector(({chat2}) => chat2.attachmentViewMap.has(conversationIDKey))
  useDepChangeEffect(() => {
    if (!isHeld && loadImmediately) dispatch(createLoadAttachmentView({conversationIDKey, viewType}))
  }, [isHeld])

  const months = formMonths(view.messages).flatMap(({messages, title}, index) => {
    const rows = rowsOf(viewType, messages)
    return rows.length > 0 ? [{key: `month ${index}`, rows, title}] : []
  })
  const selector = <AttachmentTypeSelector key="selector" selected={viewType} onSelect={setViewType} />
  const end = (
    <Box2 key="end" centerChildren direction="vertical" style={{padding: globalMargins.small}}>
      <End
        isEmpty={months.length === 0}
        view={view}
        onLoad={fromMsgID => dispatch(createLoadAttachmentView({conversationIDKey, fromMsgID, viewType}))}
      />
    </Box2>
  )
  return [{key: 'selector', rows: [selector]}, ...months, {key: 'end', rows: [end]}]
}

const rowsOf = (viewType: GalleryItemTyp, messages: ReadonlyArray<Message>) => {
  if (viewType === GalleryItemTyp.link) return messages.flatMap(linkRows)
  const files = messages.filter(message => message.type === 'attachment')
  return viewType === GalleryItemTyp.doc
    ? files.map(message => <DocViewRow key={`doc ${message.id}`} message={message} />)
    : chunk(files, thumbsPerRow).map(row => <MediaRow key={`media ${row[0]?.id}`} messages={row} />)
}

interface EndProps {
  isEmpty: boolean
  onLoad: (fromMsgID?: MessageID) => void
  view: AttachmentViewInfo
}

const End = ({isEmpty, onLoad, view: {last, messages, status}}: EndProps) => {
  const oldest = messages.at(-1)
  if (status === 'loading') return <ProgressIndicator />
  if (status === 'error')
    return <Button label="Error loading, try again" mode="Secondary" type="Danger" onClick={() => onLoad()} />
  if (oldest && !last) return <Button label="Load more" mode="Secondary" onClick={() => onLoad(oldest.id)} />
  return isEmpty && <Text type="BodySmall">No attachments</Text>
}
