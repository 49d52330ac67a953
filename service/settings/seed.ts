import type {Seed} from '../world'

export const seedSettings: Seed = () => {}
