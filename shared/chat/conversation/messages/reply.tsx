/*
 * Draws the quote that belongs to a text reply. The reply carries a copy of the quoted message,
 * and the store is asked for what to show in its place, so the quote follows later edits and
 * deletions. Without a copy nothing is drawn.
 */
import {Avatar, Box2, ClickableBox, Text} from '@/common-adapters'
import {createReplyJump} from '@/constants/actions/chat'
import {getOriginal, isGone} from '@/constants/chat'
import {globalMargins, styleSheetCreate} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import {useMessage, useMessageIds} from './contexts'
import {useMessagePopup} from './popup/use-message-popup'
import {QuotedGone, QuotedPicture, QuotedText} from './quoted'

/** The message that a text answers. A tap leads there. */
export const Reply = () => {
  const styles = useStyles()
  const dispatch = useDispatch()
  const ids = useMessageIds()
  const {conversationIDKey} = ids
  // These ids are those of the reply, so a long press on the quote opens the popup of the reply
  // and not of the quoted message.
  const showPopup = useMessagePopup(ids)
  const copy = useMessage('text')?.replyTo
  // A message that answers nothing has no copy, and the selector then ends before getOriginal.
  const quoted = useSelector(state => copy && getOriginal(state, conversationIDKey, copy))
  // This has to stay below the hooks, which must run in the same order on each draw.
  if (!quoted) return null
  // A quote whose message is gone can still be tapped and names its author if there is one. The
  // edited mark depends on the kind of message, as some have no such field.
  return (
    <ClickableBox
      role="link"
      style={styles.quote}
      onClick={() => dispatch(createReplyJump({conversationIDKey, messageID: quoted.id}))}
      onLongPress={showPopup}
    >
      {!!quoted.author && (
        <Box2 direction="horizontal" gap="xtiny">
          <Avatar size={16} username={quoted.author} />
          <Text type="BodySmallBold">{quoted.author}</Text>
        </Box2>
      )}
      {isGone(quoted) ? (
        <QuotedGone />
      ) : (
        <>
          <Box2 direction="horizontal" gap="tiny">
            <QuotedPicture message={quoted} />
            <QuotedText lineClamp={3} message={quoted} />
          </Box2>
          {'hasBeenEdited' in quoted && quoted.hasBeenEdited && <Text type="BodyTiny">EDITED</Text>}
        </>
      )}
    </ClickableBox>
  )
}

const useStyles = styleSheetCreate(colors => ({
  quote: {
    borderLeftColor: colors.grey,
    borderLeftWidth: 3,
    borderRadius: 0,
    gap: globalMargins.xxtiny,
    marginVertical: globalMargins.xtiny,
    paddingLeft: globalMargins.tiny,
  },
}))
