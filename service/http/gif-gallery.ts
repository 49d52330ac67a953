/*
 * Serves the GIF strip, whose one address does three things depending on the query. With `show` it
 * gives a picture, with `send` it posts a GIF to the conversation, and otherwise it lists links
 * for the search in `q`. The links lead back to the same address with one of the first two added.
 */
import {lifetimeIn} from '../chat/exploding'
import {findGifs, gifNamed, sendGif} from '../chat/gifs'
import type {Service} from '../service'
import type {Route} from './server'

const style = `<meta name="viewport" content="width=device-width">
<style>
  :root {color-scheme: light dark}
  body {align-items: center; color: gray; display: flex; font: 14px sans-serif; gap: 4px; height: 80px; margin: 0 4px}
  p {margin: 0 12px}
  img {border-radius: 4px; display: block; height: 72px}
</style>`

/** The page in the strip above the input. Each picture is a link that sends it, and leads nowhere. */
export const gifGallery =
  (service: Service): Route =>
  (_request, response, {pathname, search, searchParams}) => {
    if (pathname !== '/gifs') return false
    const {world} = service
    const conversation = world.chat.conversations.get(searchParams.get('conv') ?? '')
    const shown = gifNamed(searchParams.get('show') ?? '')
    const chosen = searchParams.get('send')
    // The token and the membership are checked ahead of all three uses, so nothing is shown or
    // sent before both hold.
    if (searchParams.get('token') !== world.token) response.writeHead(403).end('Wrong token.')
    else if (!conversation?.members.has(world.username))
      response.writeHead(404).end('There is no such conversation.')
    else if (shown) response.writeHead(200, {'content-type': shown.type}).end(shown.content)
    else if (chosen) {
      const lifetime = lifetimeIn(conversation, world, world.username)
      sendGif(world, conversation, world.username, chosen, {lifetime})
      // Has the client close the strip and empty its input once the GIF is sent.
      world.push('chat.1.chatUi.chatGiphyToggleResultWindow', {
        clearInput: true,
        convID: conversation.id,
        show: false,
      })
      // On a 204 the browser stays on the page it shows, which is why the link leads nowhere.
      response.writeHead(204).end()
    } else {
      // Repeats the whole query, so that each link carries the token and conversation it will be
      // checked for. `URLSearchParams` encodes it anew: a quote in `q` becomes `%22` and can't end
      // the `href`.
      const here = `/gifs?${new URLSearchParams(search)}`
      const links = findGifs(searchParams.get('q') ?? '').map(
        name => `<a href="${here}&send=${name}"><img alt="${name}" src="${here}&show=${name}"></a>`
      )
      response
        .writeHead(200, {'content-type': 'text/html'})
        .end(`<!doctype html>${style}${links.join('') || '<p>No GIFs found.</p>'}`)
    }
    return true
  }
