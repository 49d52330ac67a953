/*
 * Shows one line of the pinned message and lets the user jump to it or put it away. PinnedMessage
 * turns the copy in the conversation's meta into the message to show and picks its text; without a
 * text nothing is drawn. Pin then decides what the close icon does: those who may unpin are asked
 * first, since the pin goes for everyone, and for anyone else it is merely ignored, without a
 * question.
 */
import {Box, Box2, ClickableBox, Icon, Markdown, ProgressIndicator, Text, useMenu} from '@/common-adapters'
import {createIgnorePinnedMessage, createReplyJump, createUnpinMessage} from '@/constants/actions/chat'
import {
  type ConversationIDKey,
  getMeta,
  getOriginal,
  isGone,
  type Message,
  waitingKeyUnpin,
} from '@/constants/chat'
import {getCanPerformByID} from '@/constants/teams/permissions'
import {globalMargins, globalStyles, styleSheetCreate} from '@/styles'
import {useAnyWaiting, useDispatch, useSelector} from '@/util/container'
import {titleOf} from './messages/attachment/state'
import {QuotedPicture} from './messages/quoted'

/**
 * An attachment without a title falls back to its file name, so an empty title and the file
 * "map.png" give "map.png". Any other kind yields undefined, as does a text without decoratedText,
 * and then no pin is drawn.
 */
const lineOf = (message: Message) => {
  if (message.type === 'text') return message.decoratedText?.stringValue()
  return message.type === 'attachment' ? titleOf(message) || message.fileName : undefined
}

/** The pinned message, above the thread. A tap leads to it. */
export const PinnedMessage = ({conversationIDKey}: {conversationIDKey: ConversationIDKey}) => {
  // What is shown is what getOriginal returns for the copy, not the copy read directly. A
  // conversation without a pin and a message that isGone reports as gone both end as undefined,
  // which leaves a single empty case to handle.
  const message = useSelector(state => {
    const copy = getMeta(state, conversationIDKey).pinnedMsg?.message
    const original = copy && getOriginal(state, conversationIDKey, copy)
    return isGone(original) ? undefined : original
  })
  const text = message && lineOf(message)
  // The question whether to unpin one must not stay for the next.
  return (
    !!text && <Pin key={message.id} conversationIDKey={conversationIDKey} message={message} text={text} />
  )
}

interface PinProps {
  conversationIDKey: ConversationIDKey
  message: Message
  text: string
}

const Pin = ({conversationIDKey, message, text}: PinProps) => {
  const styles = useStyles()
  const dispatch = useDispatch()
  // True for whoever pinned the message, whatever their role, and for those whose permissions in
  // the team let them delete the messages of others. It picks the icon's hint as well as its
  // action, so the two have to keep using the same value.
  const dismissUnpins = useSelector(state => {
    const {pinnedMsg, teamID} = getMeta(state, conversationIDKey)
    return (
      pinnedMsg?.pinnerUsername === state.config.username ||
      getCanPerformByID(state, teamID).deleteOtherMessages
    )
  })
  // While the request to unpin runs, a spinner takes the icon's place, so that it can't be tapped
  // a second time.
  const unpinning = useAnyWaiting(waitingKeyUnpin(conversationIDKey))
  const {popup, toggleShowingPopup} = useMenu(() => ({
    header: (
      <Box2 alignItems="center" direction="vertical" style={styles.question}>
        <Text type="BodyBig">Unpin this message?</Text>
        <Text type="BodySmall">This will remove the pin from</Text>
        <Text type="BodySmall">everyone's view.</Text>
      </Box2>
    ),
    items: [
      'Divider',
      {
        icon: 'iconfont-close',
        // The banner isn't hidden here. It goes when the conversation's meta no longer holds the
        // pin.
        onClick: () => dispatch(createUnpinMessage({conversationIDKey})),
        title: 'Yes, unpin',
      },
    ],
  }))

  const jump = () => dispatch(createReplyJump({conversationIDKey, messageID: message.id}))
  const dismiss = () =>
    dismissUnpins ? toggleShowingPopup() : dispatch(createIgnorePinnedMessage({conversationIDKey}))
  return (
    <Box2 direction="horizontal" style={styles.banner}>
      <ClickableBox role="link" style={styles.message} onClick={jump}>
        <Box style={styles.bar} />
        <QuotedPicture message={message} size={30} />
        <Box style={globalStyles.flexOne}>
          <Box2 direction="horizontal" gap="tiny">
            <Text type="BodyTinyBold">{message.author}</Text>
            <Text style={styles.pinned} type="BodyTinySemibold">
              Pinned
            </Text>
          </Box2>
          <Markdown serviceOnly lineClamp={1} style={styles.text}>
            {text}
          </Markdown>
        </Box>
      </ClickableBox>
      {unpinning ? (
        <ProgressIndicator style={styles.progress} />
      ) : (
        <Icon
          hint={dismissUnpins ? 'Unpin' : 'Hide the pinned message'}
          padding="small"
          sizeType="Small"
          type="iconfont-close"
          onClick={dismiss}
        />
      )}
      {popup}
    </Box2>
  )
}

const useStyles = styleSheetCreate(colors => ({
  banner: {borderBottomColor: colors.black_10, borderBottomWidth: 1},
  bar: {alignSelf: 'stretch', backgroundColor: colors.blue, width: 3},
  message: {
    alignItems: 'center',
    flex: 1,
    flexDirection: 'row',
    gap: globalMargins.tiny,
    paddingLeft: globalMargins.tiny,
    paddingVertical: globalMargins.xtiny,
  },
  pinned: {color: colors.blueDarkOrBlueLight},
  progress: {marginHorizontal: globalMargins.small},
  question: {padding: globalMargins.small},
  text: {color: colors.black_50, fontSize: 15},
}))
