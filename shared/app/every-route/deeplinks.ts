import type {DeeplinksModals} from '@/constants/routes/deeplinks'
import type {Samples} from './samples'

export const deeplinks: Samples<DeeplinksModals> = () => ({zarnithLinkError: {errorSource: 'app'}})
