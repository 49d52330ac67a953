import type {Handlers} from '../handlers'

export const signup: Handlers = {}
