import type {Handlers} from '../handlers'

export const fs: Handlers = {}
