import type {RootState} from '@/reducers'

export const getAcceptedDisclaimer = (state: RootState) => state.wallets.acceptedDisclaimer
