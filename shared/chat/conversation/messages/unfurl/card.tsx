/*
 * Supplies the frame that link previews share: a bordered card with a line for the site, and the
 * controls in that line. A preview passes its site line and its body to UnfurlCard and puts a
 * Caret into the site line if it has a picture to hide. Both controls dispatch actions and keep no
 * state here; the collapsed flag comes back through info.
 */
import type {ReactNode} from 'react'
import {Box, Box2, FastImage, Icon} from '@/common-adapters'
import {createToggleMessageCollapse, createUnfurlRemove} from '@/constants/actions/chat'
import type {MessageText} from '@/constants/chat'
import type {UIMessageUnfurlInfo, UnfurlImage} from '@/constants/protocol/calls/chat-records'
import {globalMargins, globalStyles, styleSheetCreate} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import {maxWidth} from '../bounds'

/**
 * What the card and the caret both need. Previews spread it on to them unchanged.
 */
export interface UnfurlProps {
  /**
   * Its unfurlMessageID is the preview's own message, distinct from the text that holds the link.
   */
  info: UIMessageUnfurlInfo
  /** The text that holds the link. */
  message: MessageText
}

/** What the card's edge takes of a picture's width. */
export const cardAllowance = 2 * (globalMargins.tiny + 1)

interface CardProps extends UnfurlProps {
  children: ReactNode
  favicon?: UnfurlImage | null
  /**
   * Drawn between the favicon and the empty box that pushes the close icon to the right edge.
   */
  site: ReactNode
}

/** The frame of a preview, with the line that names its site. Whoever wrote the link can take it away. */
export const UnfurlCard = ({children, favicon, info, message, site}: CardProps) => {
  const styles = useStyles()
  const dispatch = useDispatch()
  const {author, conversationIDKey} = message
  // The usernames are compared in the selector, so the card redraws when the answer changes and
  // not with each change of the config.
  const youAreAuthor = useSelector(({config}) => config.username === author)
  return (
    <Box2 direction="vertical" gap="xtiny" style={styles.card}>
      <Box2 alignItems="flex-start" direction="horizontal" gap="xtiny">
        {favicon && <FastImage source={{uri: favicon.url}} style={styles.favicon} />}
        {site}
        <Box style={globalStyles.flexGrow} />
        {youAreAuthor && (
          <Icon
            fontSize={12}
            hint="Remove the preview"
            padding="tiny"
            style={styles.corner}
            type="iconfont-close"
            onClick={() => dispatch(createUnfurlRemove({conversationIDKey, messageID: info.unfurlMessageID}))}
          />
        )}
      </Box2>
      {children}
    </Box2>
  )
}

/** Hides the preview's picture, or brings it back. */
export const Caret = ({info: {isCollapsed, unfurlMessageID: messageID}, message}: UnfurlProps) => {
  const styles = useStyles()
  const dispatch = useDispatch()
  // The action takes two ids: the ordinal finds the text in the conversation, the messageID says
  // which of its previews to toggle.
  const {conversationIDKey, ordinal} = message
  return (
    <Icon
      hint={isCollapsed ? 'Show the picture' : 'Hide the picture'}
      padding="tiny"
      sizeType="Tiny"
      style={styles.caret}
      type={isCollapsed ? 'iconfont-caret-right' : 'iconfont-caret-down'}
      onClick={() => dispatch(createToggleMessageCollapse({conversationIDKey, messageID, ordinal}))}
    />
  )
}

// The room for a finger takes none of the line's.
const besideWords = {marginBottom: -globalMargins.tiny, marginTop: 3 - globalMargins.tiny}

/**
 * The card's padding and border are what cardAllowance counts, on both sides: tiny and 1. Change
 * either here and the pictures no longer fit unless the allowance changes too. The icons have a
 * padding of tiny for the finger, and the negative margins give that room back so the site line
 * doesn't grow taller.
 */
const useStyles = styleSheetCreate(colors => ({
  card: {
    borderColor: colors.grey,
    borderRadius: globalMargins.tiny,
    borderWidth: 1,
    maxWidth,
    minWidth: 150,
    padding: globalMargins.tiny,
  },
  caret: {...besideWords, marginHorizontal: -globalMargins.xtiny},
  corner: {...besideWords, marginRight: -globalMargins.tiny},
  favicon: {borderRadius: 2, height: 16, marginTop: 1, width: 16},
}))
