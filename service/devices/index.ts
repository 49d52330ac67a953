import type {Handlers} from '../handlers'

export const devices: Handlers = {}
