import type {Transport} from './transport'

interface Peer {
  receive: (text: string) => void
  closed: () => void
}

interface Pipe {
  send: (text: string) => void
}

/** Joins the engine to a service in the same process, for tests. */
export const inProcess = (connect: (peer: Peer) => Pipe): Transport => {
  let pipe: Pipe | undefined
  let reset = () => {}
  return {
    reset: () => reset(),
    send: text => pipe?.send(text),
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
