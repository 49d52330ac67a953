import type {Handlers} from '../handlers'

export const push: Handlers = {}
