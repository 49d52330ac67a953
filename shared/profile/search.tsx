import {SearchFilter} from '@/common-adapters'
import {globalStyles} from '@/styles'
import {appendPeopleBuilder} from '@/team-building/open'
import {useDispatch} from '@/util/container'

/** Looks like a field, and opens the search for people. */
export const ProfileSearch = ({onColor}: {onColor?: boolean}) => {
  const dispatch = useDispatch()
  return (
    <SearchFilter
      icon="iconfont-search"
      placeholderText="Search"
      style={globalStyles.fullWidth}
      onClick={() => dispatch(appendPeopleBuilder())}
      onColor={onColor}
    />
  )
}
