import type {Seed} from '../world'

export const seedDevices: Seed = () => {}
