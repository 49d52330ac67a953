/*
 * Collects captions for a list of files and then sends them all together. GetTitles holds the
 * place in the list and one caption for each file; Preview draws the current file; useSubmit does
 * the sending. A screen can end in two ways: submit marks the files as sent, dispatches the upload
 * and closes the modals, or the screen is unmounted without that and the uploads are cancelled by
 * their outbox IDs. The mark that tells the two apart has to be set before anything can unmount
 * the screen.
 */
import {useEffect, useEffectEvent, useId, useRef, useState} from 'react'
import {
  AsWritten,
  BackKey,
  Box2,
  Button,
  ButtonBar,
  ErrorBanner,
  Icon,
  PlainInput,
  PopupWrapper,
  Text,
  Video,
  ZoomableImage,
} from '@/common-adapters'
import {
  createAttachFromDragAndDrop,
  createAttachmentsUpload,
  createAttachmentUploadCanceled,
  createMetaRequestTrusted,
  createNavigateToThread,
} from '@/constants/actions/chat'
import type {PathAndOutboxID} from '@/constants/actions/chat/attachments'
import {createClearModals} from '@/constants/actions/route-tree'
import {getConversationExplodingMode, pathToAttachmentType} from '@/constants/chat'
import {getLocalPathName} from '@/constants/fs/local-path'
import {canChat} from '@/constants/fs/parse-path'
import type {ScreenProps} from '@/constants/routes/route-table'
import {noteEmpty, noteTyped} from '@/router-v2/navigation'
import {borderRadius, globalMargins, globalStyles, styleSheetCreate} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import {formatDurationShort} from '@/util/format-duration'
import {useNavigate} from '@/util/use-navigate'
import {SentTo} from '../../sent-to'

type Props = ScreenProps<'chatAttachmentGetTitles'>

/** Yields what sends the files. However the screen goes without that, their temporary copies are given up. */
const useSubmit = (params: Props['route']['params']) => {
  const {
    conversationIDKey,
    noDragDrop,
    pathAndOutboxIDs: paths,
    selectConversationWithReason: reason,
    tlfName,
  } = params
  const dispatch = useDispatch()
  // A ref and not state, since it must hold at once: a second tap before the next render finds it
  // set, and so does the cleanup at unmount.
  const isSent = useRef(false)
  // As an effect event it reads the current paths, while the effect below keeps its empty list of
  // dependencies. With paths as a dependency, the cleanup would also run when they change, and
  // cancel files that are still on the screen.
  const giveUp = useEffectEvent(() => {
    // The file's own ID comes first, then that of an earlier try; a file with neither adds
    // nothing. IDs of '0a', null with a try of '0b', and null without a try give ['0a', '0b'].
    const outboxIDs = paths.flatMap(({outboxID, tried}) => outboxID ?? tried?.outboxID ?? [])
    if (!isSent.current) dispatch(createAttachmentUploadCanceled({outboxIDs}))
  })
  useEffect(() => () => giveUp(), [])
  // Sending needs the name of the conversation's folder.
  useEffect(() => {
    dispatch(
      createMetaRequestTrusted({conversationIDKeys: [conversationIDKey], reason: 'ensureSelectedMeta'})
    )
  }, [conversationIDKey, dispatch])

  return (titles: ReadonlyArray<string>) => {
    if (isSent.current) return
    // Set before the dispatches: clearing the modals can unmount this screen, and its cleanup
    // would otherwise cancel the very files that are being sent.
    isSent.current = true
    const files = {conversationIDKey, paths, titles}
    // With a folder name at hand, or if noDragDrop is set, the upload starts directly. Otherwise
    // the other action is sent, which is given no name.
    dispatch(
      tlfName || noDragDrop
        ? createAttachmentsUpload({...files, tlfName})
        : createAttachFromDragAndDrop(files)
    )
    dispatch(createClearModals())
    if (reason) dispatch(createNavigateToThread({conversationIDKey, reason}))
  }
}

/** Shows the files that are about to be sent one by one, each with room for a caption. */
export const GetTitles = ({route: {params}}: Props) => {
  const styles = useStyles()
  const {close} = useNavigate()
  const submit = useSubmit(params)
  const files = params.pathAndOutboxIDs
  const [index, setIndex] = useState(0)
  // Has exactly one entry for each file, blank where no title was given, so that
  // titles.with(index, …) stays in range; it throws outside of it. It is filled at the first
  // render alone, and later titles in the params don't overwrite what was typed.
  const [titles, setTitles] = useState(() => files.map((_, place) => params.titles?.[place] ?? ''))
  const file = files[index]
  const nextLifetime = useSelector(state => getConversationExplodingMode(state, params.conversationIDKey))
  // In seconds. A file that was tried before keeps the lifetime of that try, even if it is 0: with
  // 0 from the try and 30 from the conversation the result is 0, and no line about exploding is
  // shown. An || here would give 30.
  const lifetime = file?.tried?.lifetime ?? nextLifetime
  const isLast = index === files.length - 1
  // The field shows one caption at a time, and so can't tell of the others.
  const id = useId()
  const hasTitle = titles.some(Boolean)
  useEffect(() => {
    // The cleanup runs when the last caption is emptied and when the screen goes, so the note
    // doesn't outlive the text.
    if (hasTitle) noteTyped(id)
    return () => void noteEmpty(id)
  }, [hasTitle, id])
  const next = () => (isLast ? submit(titles) : setIndex(index + 1))
  return (
    <PopupWrapper title={files.length > 1 ? `${index + 1} of ${files.length}` : undefined} onCancel={close}>
      {index > 0 && <BackKey onBack={() => setIndex(index - 1)} />}
      <ErrorBanner error={params.error} />
      {file && (
        <Box2 direction="vertical" style={styles.screen}>
          <Preview key={index} file={file} />
          <Box2 direction="horizontal" style={styles.caption}>
            <PlainInput
              autoCorrect
              multiline
              autoCapitalize="sentences"
              padding="tiny"
              placeholder="Add a caption..."
              rowsMax={5}
              value={titles[index]}
              onChangeText={title => setTitles(titles.with(index, title))}
            />
          </Box2>
          {lifetime > 0 && (
            <Text center type="BodySmall">
              Explodes after {formatDurationShort(lifetime * 1000)}
            </Text>
          )}
          {params.sentTo && <SentTo name={params.sentTo} />}
          <ButtonBar small>
            <Button fullWidth label={isLast ? 'Send' : 'Next'} onClick={next} />
            {files.length > 1 && <Button fullWidth label="Send All" onClick={() => submit(titles)} />}
          </ButtonBar>
        </Box2>
      )}
    </PopupWrapper>
  )
}

const Preview = ({file: {path}}: {file: PathAndOutboxID}) => {
  // What is in Files is not on the phone, but the service shows it.
  const url = useSelector(({fs}) => (canChat(path) ? fs.fileContext.get(path)?.url : path)) ?? ''
  // The kind is told from the path, not from the address. As long as there is no address, the
  // empty string matches neither case, and the icon with the file's name stands in.
  switch (url && pathToAttachmentType(path)) {
    case 'image':
      return <ZoomableImage src={url} style={globalStyles.flexOne} />
    case 'video':
      return <Video allowFile muted autoPlay={false} url={url} />
    default:
      return (
        <Box2 centerChildren direction="vertical" gap="tiny" style={globalStyles.flexOne}>
          <Icon type="icon-file-uploading-48" />
          <Text center type="BodySemibold">
            <AsWritten>{getLocalPathName(path)}</AsWritten>
          </Text>
        </Box2>
      )
  }
}

const useStyles = styleSheetCreate(colors => ({
  caption: {
    borderColor: colors.black_20,
    borderRadius,
    borderWidth: 1,
    marginBottom: globalMargins.xtiny,
    marginTop: globalMargins.small,
  },
  screen: {flex: 1, paddingHorizontal: globalMargins.small, paddingTop: globalMargins.small},
}))
