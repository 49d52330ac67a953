import type {SyntheticEvent} from 'react'
import {useEvent} from '@/util/hooks'
import {sourceOf} from './files'
import type {WebPageProps} from './types'

/** A page of another origin keeps to itself: there neither the styles nor the links can be reached. */
export const WebPage = ({autoPlay, css = '', mayGoTo, onLoadEnd, url}: WebPageProps) => {
  const askLater = useEvent(mayGoTo)
  const prepare = ({currentTarget}: SyntheticEvent<HTMLIFrameElement>) => {
    const page = currentTarget.contentDocument
    const style = page?.createElement('style')
    if (page && style) {
      style.textContent = css
      page.documentElement.append(style)
      page.addEventListener('click', event => {
        const link = page.activeElement?.closest('a')
        if (link && !askLater(link.href)) event.preventDefault()
      })
    }
    onLoadEnd()
  }
  // Of the client's own origin, a page could use the client; a browser shows a PDF only without these walls.
  const sandbox = /\.pdf(\?|$)/i.test(url) ? undefined : 'allow-same-origin'
  return (
    <iframe
      // A frame that changes its address adds to the history, and would take the next Back for itself.
      key={url}
      allow={autoPlay ? 'autoplay' : undefined}
      sandbox={sandbox}
      src={sourceOf(url)}
      style={{border: 0, flex: 1, minHeight: 0}}
      title="Page"
      onLoad={prepare}
    />
  )
}
