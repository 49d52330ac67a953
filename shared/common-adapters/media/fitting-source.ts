import type {ImageSourcePropType} from 'react-native'

/** Of several sizes of a picture the phone itself takes the one that suits its screen. */
export const fittingSource = (source?: ImageSourcePropType) => source
