import type {Seed} from '../world'

export const seedPeople: Seed = () => {}
