import type {Handlers} from '../handlers'

export const profile: Handlers = {}
