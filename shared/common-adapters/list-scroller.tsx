import type {ReactElement} from 'react'
import type {ScrollViewProps} from 'react-native'

export {ScrollView as ListScroller} from 'react-native'

/** On a phone a list keeps its own scroll view. */
export const renderListScroller: ((props: ScrollViewProps) => ReactElement<ScrollViewProps>) | undefined =
  undefined
