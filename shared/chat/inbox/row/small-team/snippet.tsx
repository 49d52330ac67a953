/*
 * Draws a snippet as one line of Markdown, with an icon in front if its decoration has one. An
 * exploded message is replaced by a fixed notice, whatever text came with it. The bottom line uses
 * it both for drafts, which carry no decoration, and for the end of a conversation.
 */
import {Box2, Icon, Markdown, Text} from '@/common-adapters'
import type {IconType} from '@/common-adapters/icon'
import {SnippetDecoration} from '@/constants/protocol/chat1/enums'
import {type ColorName, globalMargins, globalStyles, styleSheetCreate, useColors} from '@/styles'

/**
 * Decorations without an entry, such as none, get no icon. The type includes undefined so that the
 * lookup below has to be checked.
 */
const icons: {readonly [decoration: number]: {color?: ColorName; type: IconType} | undefined} = {
  [SnippetDecoration.audioAttachment]: {type: 'iconfont-mic-solid'},
  [SnippetDecoration.explodingMessage]: {type: 'iconfont-timer-solid'},
  [SnippetDecoration.failedPendingMessage]: {color: 'red', type: 'iconfont-exclamation'},
  [SnippetDecoration.fileAttachment]: {type: 'iconfont-file-solid'},
  [SnippetDecoration.pendingMessage]: {type: 'iconfont-hourglass'},
  [SnippetDecoration.photoAttachment]: {type: 'iconfont-camera-solid'},
  [SnippetDecoration.pinnedMessage]: {type: 'iconfont-pin-solid'},
  [SnippetDecoration.stellarReceived]: {type: 'iconfont-stellar-request'},
  [SnippetDecoration.stellarSent]: {type: 'iconfont-stellar-send'},
  [SnippetDecoration.videoAttachment]: {type: 'iconfont-film-solid'},
}

interface SnippetProps {
  decoration?: SnippetDecoration
  isUnread?: boolean
  text: string
}

/** The end of a conversation in one line. */
export const Snippet = ({decoration = SnippetDecoration.none, isUnread = false, text}: SnippetProps) => {
  const colors = useColors()
  const styles = useStyles()
  // This comes before the text is looked at, so not even a typing notice shows in place of an
  // exploded message.
  if (decoration === SnippetDecoration.explodedMessage) return <Text type="BodySmall">Message exploded.</Text>
  // An empty text gives false, which React draws as nothing; an icon can then stand alone, and
  // without an icon the line stays empty.
  const line = !!text && (
    <Markdown preview style={[styles.text, isUnread && styles.unread]}>
      {text}
    </Markdown>
  )
  const icon = icons[decoration]
  if (!icon) return line
  // Only a failed message names a colour of its own; the other icons take the pale default.
  return (
    <Box2 direction="horizontal" gap="xtiny">
      <Icon color={colors[icon.color ?? 'black_20']} sizeType="Small" type={icon.type} />
      {line}
    </Box2>
  )
}

const useStyles = styleSheetCreate(colors => ({
  text: {flexShrink: 1, fontSize: 15, lineHeight: 19, minWidth: 0, paddingRight: globalMargins.large},
  unread: {...globalStyles.fontBold, color: colors.black},
}))
