import type {ComponentProps} from 'react'
import {useState} from 'react'
import {FloatingMenu} from '@/common-adapters'
import {RowButton} from './row-button'

export const MoreButton = (menu: Pick<ComponentProps<typeof FloatingMenu>, 'header' | 'items'>) => {
  const [isOpen, setOpen] = useState(false)
  return (
    <>
      <RowButton hint="More actions" icon="iconfont-ellipsis" onClick={() => setOpen(true)} />
      <FloatingMenu {...menu} closeOnSelect visible={isOpen} onHidden={() => setOpen(false)} />
    </>
  )
}
