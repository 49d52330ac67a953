import {SearchFilter} from '@/common-adapters'
import {borderRadius, styleSheetCreate} from '@/styles'
import {appendPeopleBuilder} from '@/team-building/open'
import {useDispatch} from '@/util/container'

/** Looks like a field, and opens the search for people. */
export const ProfileSearch = ({onColor}: {onColor?: boolean}) => {
  const styles = useStyles()
  const dispatch = useDispatch()
  return (
    <SearchFilter
      dummyInput
      icon="iconfont-search"
      placeholderText="Search"
      style={[styles.field, onColor && styles.opaque]}
      onClick={() => dispatch(appendPeopleBuilder())}
    />
  )
}

const useStyles = styleSheetCreate(colors => ({
  field: {width: '100%'},
  opaque: {backgroundColor: colors.white, borderRadius},
}))
