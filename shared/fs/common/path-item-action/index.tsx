import {type ComponentProps, type ComponentType, useState} from 'react'
import {Icon} from '@/common-adapters'
import {createSetPathItemActionMenuDownload, createSetPathItemActionMenuView} from '@/constants/actions/fs'
import {defaultPath, type FsPath} from '@/constants/fs/paths'
import type {PathItemActionMenuView} from '@/constants/fs/transfers'
import {useColors} from '@/styles'
import {useDispatch} from '@/util/container'
import type {MenuMode} from './layout'
import {PathItemActionMenu} from './menu'

interface Props {
  clickable:
    | {actionIconWhite?: boolean; sizeType?: ComponentProps<typeof Icon>['sizeType']; type: 'icon'}
    | {component: ComponentType<{onClick: () => void}>; type: 'component'}
  initView: PathItemActionMenuView
  mode: MenuMode
  path: FsPath
}

/** Opens the menu of what can be done with a file or a folder. */
export const PathItemAction = ({clickable, initView, mode, path}: Props) => {
  const colors = useColors()
  const dispatch = useDispatch()
  // A row is handed other paths. An open menu must not turn to one of those, nor come back with its own.
  const [openFor, setOpenFor] = useState<FsPath>()
  if (openFor !== undefined && openFor !== path) setOpenFor(undefined)
  if (path === defaultPath) return null
  // All menus share one state, and none may take over the download of another.
  const show = (open: boolean) => {
    setOpenFor(open ? path : undefined)
    dispatch(createSetPathItemActionMenuDownload({downloadID: null, intent: null}))
    if (open) dispatch(createSetPathItemActionMenuView({view: initView}))
  }
  return (
    <>
      {clickable.type === 'component' ? (
        <clickable.component onClick={() => show(true)} />
      ) : (
        <Icon
          color={clickable.actionIconWhite ? colors.whiteOrWhite : colors.black_50}
          hint="More actions"
          padding="tiny"
          sizeType={clickable.sizeType}
          type="iconfont-ellipsis"
          onClick={() => show(true)}
        />
      )}
      {openFor === path && <PathItemActionMenu mode={mode} path={path} onHidden={() => show(false)} />}
    </>
  )
}
