import type {Handlers} from '../handlers'

export const crypto: Handlers = {}
