import type {Seed} from '../world'

export const seedFs: Seed = () => {}
