import {type ComponentType, createContext, use} from 'react'
import {createClearModals} from '@/constants/actions/route-tree'
import {makeActionForOpenPathInFilesTab} from '@/constants/fs/open-path'
import {useDispatch} from '@/util/container'
import {useMenu} from '../floating-menu/use-menu'
import {InlineLink} from './links'

interface Props {
  allowFontScaling: boolean
  /** The path in the form that works everywhere, if it has one. */
  deeplinkPath: string
  /** As it was written. */
  rawPath: string
  standardPath: string
}

/** What heads a path's popup. Files provides it, since the kit knows no feature. */
export const PathSummaryContext = createContext<
  ComponentType<{deeplinkPath: string; path: string}> | undefined
>(undefined)

/** A file or a folder in a text. */
export const ZnfsPath = ({allowFontScaling, deeplinkPath, rawPath, standardPath}: Props) => {
  const Summary = use(PathSummaryContext)
  const dispatch = useDispatch()
  const open = () => {
    // A channel's description is read in a modal, which would cover the folder.
    dispatch(createClearModals())
    dispatch(makeActionForOpenPathInFilesTab(standardPath))
  }
  const {popup, toggleShowingPopup} = useMenu(() => ({
    header: Summary && <Summary deeplinkPath={deeplinkPath} path={standardPath} />,
    items: ['Divider', {icon: 'iconfont-file', onClick: open, title: 'Open'}],
  }))
  return (
    <>
      <InlineLink allowFontScaling={allowFontScaling} onLongPress={toggleShowingPopup} onPress={open}>
        {rawPath}
      </InlineLink>
      {popup}
    </>
  )
}
