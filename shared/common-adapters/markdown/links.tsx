/*
 * Draws the links that can stand in a text, and decides what a press on each does. All of them end
 * in InlineLink, which has the look and leaves the action to its caller. WebLink chooses between a
 * place in the app, a question before opening, and the system; mail goes straight to the system,
 * and a channel's name opens a conversation through the store.
 */
import type {StyleProp, TextStyle} from 'react-native'
import {createPreviewConversation} from '@/constants/actions/chat'
import {createLink} from '@/constants/actions/deeplinks'
import type {ConversationIDKey} from '@/constants/chat/ids'
import {linkIsZarnithLink} from '@/constants/deeplinks'
import {useDispatch} from '@/util/container'
import openURL from '@/util/open-url'
import {useNavigate} from '@/util/use-navigate'
import {AsWritten} from '../text/as-written'
import {InlineText} from '../text/inline-text'
import {showLinkMenu} from '../text/link-menu'
import {toWebAddress} from './link-of'
import {useMarkdownStyles} from './styles'

/**
 * Handed down unchanged to InlineLink, so that a link fits the text around it.
 */
interface LookProps {
  allowFontScaling: boolean
  style?: StyleProp<TextStyle>
}

interface InlineLinkProps extends LookProps {
  children: string
  onLongPress?: () => void
  onPress: () => void
}

/** A link in a text, in the size of what is around it. */
export const InlineLink = ({children, style, ...props}: InlineLinkProps) => {
  // The caller's style comes after the link's own and can override it.
  const styles = useMarkdownStyles()
  return (
    <InlineText {...props} role="link" style={[styles.link, style]}>
      <AsWritten>{children}</AsWritten>
    </InlineText>
  )
}

interface SystemLinkProps extends LookProps {
  children: string
  target: string
}

/**
 * The target can differ from the words shown, and both the press and the menu of a long press use
 * the target.
 */
const SystemLink = ({target, ...props}: SystemLinkProps) => (
  <InlineLink {...props} onLongPress={() => showLinkMenu(target)} onPress={() => openURL(target)} />
)

interface UrlProps extends LookProps {
  /** As it was written. */
  url: string
}

/** Leads to another place in the app. */
const ZarnithLink = ({url, ...props}: UrlProps) => {
  const dispatch = useDispatch()
  return (
    <InlineLink {...props} onPress={() => dispatch(createLink({link: url}))}>
      {url}
    </InlineLink>
  )
}

interface WarningLinkProps extends UrlProps {
  /** Where the link leads, which looks like another address. */
  punycode: string
  target: string
}

/** Asks before it opens. */
const WarningLink = ({punycode, target, url, ...props}: WarningLinkProps) => {
  const {open} = useNavigate()
  // Nothing is opened here. The dialog gets the address as written, its punycode and the completed
  // target, so that it can show the difference.
  const ask = () => {
    const params = {display: url, punycode, url: target}
    open({props: params, selected: 'chatConfirmNavigateExternal'})
  }
  return (
    <InlineLink {...props} onPress={ask}>
      {url}
    </InlineLink>
  )
}

/** An address, perhaps without its "https://". */
export const WebLink = ({punycode, url, ...props}: UrlProps & {punycode: string}) => {
  const target = toWebAddress(url)
  // Comes first, so a link into the app is neither asked about nor given to the system, even if it
  // has a punycode.
  if (linkIsZarnithLink(url)) return <ZarnithLink {...props} url={url} />
  // An empty punycode means that no likeness to another address was reported, and the link opens
  // without a question.
  if (punycode) return <WarningLink {...props} punycode={punycode} target={target} url={url} />
  return (
    <SystemLink {...props} target={target}>
      {url}
    </SystemLink>
  )
}

/**
 * The prefix is added only where it is missing, in whatever case it was written, so it never
 * stands there twice.
 */
export const MailLink = ({url, ...props}: UrlProps) => (
  <SystemLink {...props} target={/^mailto:/i.test(url) ? url : `mailto:${url}`}>
    {url}
  </SystemLink>
)

interface ChannelNameMentionProps extends LookProps {
  conversationIDKey: ConversationIDKey
  name: string
}

/** A channel's name, which opens its conversation. */
export const ChannelNameMention = ({conversationIDKey, name, ...props}: ChannelNameMentionProps) => {
  const dispatch = useDispatch()
  const open = () =>
    dispatch(createPreviewConversation({channelname: name, conversationIDKey, reason: 'messageLink'}))
  // The "#" is for the eye only; the action gets the bare name.
  return <InlineLink {...props} onPress={open}>{`#${name}`}</InlineLink>
}
