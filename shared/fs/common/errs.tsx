import {Fragment} from 'react'
import {Banner, Divider} from '@/common-adapters'
import {createDismissRedbar} from '@/constants/actions/fs'
import type {FsPath} from '@/constants/fs/paths'
import {useDispatch, useSelector} from '@/util/container'

/** What has gone wrong in a folder or file, until the user closes it or it has worked after all. */
export const Errs = ({path}: {path: FsPath}) => {
  const dispatch = useDispatch()
  const errors = useSelector(state => state.fs.errors)
  return errors.map(
    (redbar, index) =>
      (redbar.path ?? path) === path && (
        <Fragment key={`${redbar.path} ${redbar.error}`}>
          <Banner color="red" onClose={() => dispatch(createDismissRedbar({index}))}>
            {redbar.error}
          </Banner>
          <Divider />
        </Fragment>
      )
  )
}
