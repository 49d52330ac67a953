import type {Handlers} from '../handlers'

export const settings: Handlers = {}
