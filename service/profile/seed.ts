import type {Seed} from '../world'

export const seedProfile: Seed = () => {}
