import type {Service} from '../service/service'

/**
 * A screen that opens shows what the store has, and asks the service for all its records again. This keeps the two
 * apart, so that each can be measured. Use it before a client connects.
 */
export const watchAnswers = (service: Service) => {
  let held: Array<() => void> | undefined
  const connect = service.connect.bind(service)
  service.connect = peer =>
    connect({
      ...peer,
      receive: text => (held ? held.push(() => peer.receive(text)) : peer.receive(text)),
    })
  return {
    hold: () => {
      held = []
    },
    release: () => {
      const deliveries = held ?? []
      held = undefined
      for (const deliver of deliveries) deliver()
    },
  }
}
