import {warningOf} from '@/common-adapters/markdown/warning-of'
import type {MessageText} from '@/constants/chat'
import {openWebURL} from '@/util/open-url'
import {useNavigate} from '@/util/use-navigate'

/** Opens the page behind a link's preview, and asks first if the link in the text would. */
export const useOpenPage = ({decoratedText}: MessageText) => {
  const {open} = useNavigate()
  return (url: string) => {
    const punycode = warningOf(decoratedText?.stringValue(), url)
    if (!punycode) return openWebURL(url)
    open({props: {display: url, punycode, url}, selected: 'chatConfirmNavigateExternal'})
  }
}
