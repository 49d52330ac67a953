import {useLayoutEffect} from 'react'
import {createSetChannelCreationError} from '@/constants/actions/teams'
import {useDispatch, useEvent, useSelector} from '@/util/container'
import {capitalize} from '@/util/words'

/** Why a channel couldn't be made on this screen. The store has one text for all of them. */
export const useCreationError = () => {
  const dispatch = useDispatch()
  const clear = useEvent(() => {
    dispatch(createSetChannelCreationError({error: ''}))
  })
  useLayoutEffect(clear, [clear])
  return {clear, error: capitalize(useSelector(({teams}) => teams.errorInChannelCreation))}
}
