import type {Handlers} from '../handlers'

export const contacts: Handlers = {}
