import type {Handlers} from '../handlers'

export const git: Handlers = {}
