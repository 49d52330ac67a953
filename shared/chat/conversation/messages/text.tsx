/*
 * Draws a text message with what hangs on it. WrapperText reduces the message to a few flags and
 * strings, then places the reply above the text and the previews, prompts and coin flip below. The
 * text goes through MessageMarkdown, which folds a very long one until the reader taps "Show more"
 * or a search lands on it. The ids of the conversation and the message come from contexts, apart
 * from the ordinal that WrapperText is given.
 */
import {Fragment, use, useState} from 'react'
import {shallowEqual} from 'react-redux'
import {Markdown, Text} from '@/common-adapters'
import {InlinePaymentContext} from '@/common-adapters/markdown/inline-payment'
import {type ConversationIDKey, getMessage, getMessageCenterOrdinal, type Ordinal} from '@/constants/chat'
import type {RootState} from '@/reducers'
import {useSelector} from '@/util/container'
import {CoinFlipContainer} from './coin-flip'
import {ConvoIDContext, LeaveEndContext, OrdinalContext} from './contexts'
import {Claim} from './payment/claim'
import {PaymentStatus} from './payment/status'
import {Reply} from './reply'
import {UnfurlListContainer} from './unfurl/list'
import {UnfurlPromptListContainer} from './unfurl/prompts'
import {WrapperMessage} from './wrapper'

/** Says which pieces there are, so that a plain text builds none of them. */
const getTextState = (state: RootState, conversationIDKey: ConversationIDKey, ordinal: Ordinal) => {
  const message = getMessage(state, conversationIDKey, ordinal)
  if (message?.type !== 'text') return undefined
  // A new object on each call, but with nothing in it except booleans and strings. That lets
  // shallowEqual find it unchanged, so other changes to the state don't draw the row again; a
  // nested object or array here could defeat that.
  return {
    hasCoinFlip: !!message.flipGameID,
    hasPayments: !!message.inlinePaymentIDs,
    hasUnfurlList: message.unfurls.size > 0,
    hasUnfurlPrompts:
      !!message.id && !!state.chat2.unfurlPromptMap.get(conversationIDKey)?.get(message.id)?.size,
    isReply: !!message.replyTo?.id,
    text: (message.decoratedText ?? message.text).stringValue(),
    // One that is on its way has a text, and its failure stands below that.
    whyUnreadable: message.exploded || message.submitState ? undefined : message.errorReason,
  }
}

export const WrapperText = ({ordinal}: {ordinal: Ordinal}) => {
  const conversationIDKey = use(ConvoIDContext)
  const pieces = useSelector(state => getTextState(state, conversationIDKey, ordinal), shallowEqual)
  // The message is gone or is no longer a text.
  if (!pieces) return null
  const {hasCoinFlip, hasUnfurlList, hasUnfurlPrompts} = pieces
  // Stays false when there is nothing to put below, so the wrapper gets no empty fragment.
  const bottom = (hasCoinFlip || hasUnfurlList || hasUnfurlPrompts) && (
    // The text beside it has the ordinal itself for a key.
    <Fragment key={`below ${ordinal}`}>
      {hasUnfurlPrompts && <UnfurlPromptListContainer />}
      {hasUnfurlList && <UnfurlListContainer />}
      {hasCoinFlip && <CoinFlipContainer />}
    </Fragment>
  )
  // The error takes the place of the text, not a line under it.
  const text = pieces.whyUnreadable ? (
    <Text type="BodySmallError">{pieces.whyUnreadable}</Text>
  ) : (
    <MessageMarkdown>{pieces.text}</MessageMarkdown>
  )
  return (
    <WrapperMessage bottomChildren={bottom} ordinal={ordinal}>
      {pieces.isReply && <Reply />}
      {pieces.hasPayments ? (
        <InlinePaymentContext key={ordinal} value={PaymentStatus}>
          {text}
          <Claim />
        </InlinePaymentContext>
      ) : (
        text
      )}
    </WrapperMessage>
  )
}

/**
 * Matches the first 200 lines with their line breaks. A text with 199 breaks doesn't match and is
 * shown whole. There is no g flag, so exec keeps no position between calls.
 */
const longStart = /^(?:[^\n]*\n){200}/

/** What somebody wrote, as the body of a message or the title of a file. One of hundreds of lines begins folded. */
export const MessageMarkdown = ({children}: {children: string}) => {
  // A match holds 200 line breaks and so is never empty, which makes the truth test below enough.
  const start = longStart.exec(children)?.[0]
  return start ? <LongMarkdown start={start}>{children}</LongMarkdown> : <Written>{children}</Written>
}

const Written = ({children}: {children: string}) => (
  <Markdown allowFontScaling messageType="text">
    {children}
  </Markdown>
)

const LongMarkdown = ({children, start}: {children: string; start: string}) => {
  const conversationIDKey = use(ConvoIDContext)
  const ordinal = use(OrdinalContext)
  // Holds which message was unfolded, not just that one was. If the component is reused for
  // another ordinal, the comparison fails and that message begins folded.
  const [unfolded, setUnfolded] = useState<Ordinal>()
  const leaveEnd = use(LeaveEndContext)
  // What a search has found can be anywhere in it.
  const isFound = useSelector(state => getMessageCenterOrdinal(state, conversationIDKey)?.ordinal === ordinal)
  // Sets the state while rendering, so that React renders again at once without showing the folded
  // text. The second condition ends the loop. The text stays unfolded when the search moves on.
  if (isFound && unfolded !== ordinal) setUnfolded(ordinal)
  if (unfolded === ordinal) return <Written>{children}</Written>
  // An odd number of fences splits the text into an even number of parts. With one fence there are
  // two parts, so the cut lies inside a code block and needs a closing fence of its own.
  const isInCode = start.split('```').length % 2 === 0
  return (
    <>
      <Written>{start.trimEnd() + (isInCode ? '\n```' : '')}</Written>
      <Text
        type="BodySmallPrimaryLink"
        onClick={() => {
          // Called before the text grows, while the row still has its folded height.
          leaveEnd()
          setUnfolded(ordinal)
        }}
      >
        Show more
      </Text>
    </>
  )
}
