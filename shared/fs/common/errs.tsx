import {Fragment} from 'react'
import {Banner, Divider} from '@/common-adapters'
import {createDismissRedbar} from '@/constants/actions/fs'
import {useDispatch, useSelector} from '@/util/container'

/** What has gone wrong in Files, until the user closes it. */
export const Errs = () => {
  const dispatch = useDispatch()
  const errors = useSelector(state => state.fs.errors)
  return errors.map((error, index) => (
    <Fragment key={index}>
      <Banner color="red" onClose={() => dispatch(createDismissRedbar({index}))}>
        {error}
      </Banner>
      <Divider />
    </Fragment>
  ))
}
