import type {Handlers} from '../handlers'

export const people: Handlers = {}
