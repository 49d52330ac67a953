import type {Seed} from '../world'

export const seedGit: Seed = () => {}
