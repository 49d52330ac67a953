/** The `refreshControl` of a scroll view: pulling it down from its top loads it anew. */
export {RefreshControl} from 'react-native'
