import type {Transport} from './transport'

interface Peer {
  receive: (data: Uint8Array) => void
  closed: () => void
}

interface Pipe {
  send: (data: Uint8Array) => void
}

/** Joins the engine to a service in the same process, for tests. */
export const inProcess = (connect: (peer: Peer) => Pipe): Transport => {
  let pipe: Pipe | undefined
  let reset = () => {}
  return {
    reset: () => reset(),
    send: data => pipe?.send(data),
    start: ({closed, opened, received}) => {
      reset = () => {
        // Not at once, as with a socket, but before the service says anything.
        Promise.resolve().then(opened)
        pipe = connect({closed, receive: received})
      }
      reset()
    },
  }
}
