import type {ComponentProps} from 'react'
import {type FloatingMenu, useMenu} from '@/common-adapters'
import {RowButton} from './row-button'

interface Props extends Pick<ComponentProps<typeof FloatingMenu>, 'header' | 'items'> {
  hint?: string
}

export const MoreButton = ({hint = 'More actions', ...menu}: Props) => {
  const {popup, toggleShowingPopup} = useMenu(() => menu)
  return (
    <>
      <RowButton hint={hint} icon="iconfont-ellipsis" onClick={toggleShowingPopup} />
      {popup}
    </>
  )
}
