import type {TransportEvents} from './transport'

let socket: WebSocket | undefined
let events: TransportEvents | undefined

const open = (url: string) => {
  const opening = new WebSocket(url)
  socket = opening
  opening.onopen = () => events?.opened()
  opening.onmessage = ({data}: {data: unknown}) => events?.received(String(data))
  opening.onclose = () => {
    socket = undefined
    events?.closed()
  }
}

/** Takes the place of the phone's own channel to the service. The native module opens and resets it. */
export const serviceSocket = {
  listen: (listener: TransportEvents) => {
    events = listener
  },
  open,
  /** An open socket is closed, and its end reported, which brings the engine back for a new one. */
  reset: (url: string) => {
    if (socket) socket.close()
    else open(url)
  },
  send: (text: string) => socket?.send(text),
}
