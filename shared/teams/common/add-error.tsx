import {useFocusEffect} from '@react-navigation/native'
import {Banner} from '@/common-adapters'
import {createAddedToTeam} from '@/constants/actions/teams'
import {useDispatch, useEvent, useSelector} from '@/util/container'

/** Why somebody couldn't be added to a team while this page was on view. */
export const AddErrorBanner = () => {
  const dispatch = useDispatch()
  const error = useSelector(({teams}) => teams.errorInAddToTeam)
  const clear = useEvent(() => {
    dispatch(createAddedToTeam())
  })
  // The store has one text for all teams.
  useFocusEffect(clear)
  return (
    !!error && (
      <Banner color="red" onClose={clear}>
        {error}
      </Banner>
    )
  )
}
