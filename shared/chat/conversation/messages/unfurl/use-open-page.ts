import {linkOf, toWebAddress} from '@/common-adapters/markdown/link-of'
import type {MessageText} from '@/constants/chat'
import {openWebURL} from '@/util/open-url'
import {useNavigate} from '@/util/use-navigate'

/**
 * Opens the page behind a link's preview. The sender's client has made that and could name any page, so what opens is
 * the link in the text, and it asks first if that would.
 */
export const useOpenPage = ({decoratedText}: MessageText, title: string, previewed: string) => {
  const {open} = useNavigate()
  const ask = (display: string, punycode: string, url: string) =>
    open({props: {display, punycode, url}, selected: 'chatConfirmNavigateExternal'})
  return () => {
    const link = linkOf(decoratedText?.stringValue(), previewed)
    if (!link) return ask(title, previewed, previewed)
    const target = toWebAddress(link.url)
    return link.punycode ? ask(link.url, link.punycode, target) : openWebURL(target)
  }
}
