import {useStore} from 'react-redux'
import type {RootState} from '@/reducers'
import {useSelector} from './container'

/** Tells after a wait, or at the end of a screen, whether somebody else has signed in meanwhile. */
export const useSameUser = () => {
  const {getState} = useStore<RootState>()
  const uid = useSelector(({config}) => config.uid)
  return () => getState().config.uid === uid
}
