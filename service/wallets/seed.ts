import type {Seed} from '../world'

export const seedWallets: Seed = () => {}
