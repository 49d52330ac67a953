import type {Handlers} from '../handlers'

export const teamBuilding: Handlers = {}
