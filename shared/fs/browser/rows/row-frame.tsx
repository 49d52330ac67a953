/*
 * Lays out one line of a file list: a status column of fixed width, an icon, and a content column
 * that takes the remaining width and carries the bottom border. The frame itself knows nothing of
 * paths. StillCommon derives icon, status and menu from a path and hands its other props straight
 * on, while PlaceholderRow fills the same columns without a path, so both kinds of row line up.
 */
import type {ReactNode} from 'react'
import {
  Box,
  ClickableBox,
  Icon,
  Placeholder,
  ProgressIndicator,
  smallListItem2Height,
} from '@/common-adapters'
import type {FsPath} from '@/constants/fs/paths'
import {globalMargins, globalStyles, styleSheetCreate} from '@/styles'
import {ItemIcon, PathItemAction, PathStatusIcon} from '../../common'
import type {InPicker} from './use-open'

interface RowFrameProps {
  action?: ReactNode
  children: ReactNode
  /**
   * Dims the icon and the children only; status icon and action keep their full strength.
   */
  faded?: boolean
  icon: ReactNode
  /**
   * Without it the row has neither the link role nor a click handler. That is how a file stays
   * inert in the picker, where useOpen returns undefined.
   */
  onOpen?: () => void
  statusIcon?: ReactNode
}

/** The columns that all rows share. It is as flat as can be: a folder may have thousands. */
export const RowFrame = ({action, children, faded, icon, onOpen, statusIcon}: RowFrameProps) => {
  const styles = useStyles()
  return (
    <ClickableBox role={onOpen && 'link'} style={styles.row} onClick={onOpen}>
      <Box style={styles.status}>{statusIcon}</Box>
      <Box style={faded && styles.faded}>{icon}</Box>
      <Box style={styles.content}>
        <Box style={[globalStyles.flexOne, faded && styles.faded]}>{children}</Box>
        {action}
      </Box>
    </ClickableBox>
  )
}

interface PathRowProps extends InPicker, Pick<RowFrameProps, 'children' | 'faded' | 'onOpen'> {
  hasMenu?: boolean
  mixedMode?: boolean
  path: FsPath
}

/**
 * The menu needs hasMenu and a row outside the picker. The index is compared with undefined
 * because 0 is falsy but still means the picker.
 */
export const StillCommon = ({destinationPickerIndex, hasMenu, mixedMode, path, ...frame}: PathRowProps) => (
  <RowFrame
    {...frame}
    action={
      hasMenu &&
      destinationPickerIndex === undefined && (
        <PathItemAction clickable={{type: 'icon'}} initView="root" mode="row" path={path} />
      )
    }
    icon={<ItemIcon mixedMode={mixedMode} path={path} size={32} />}
    statusIcon={<PathStatusIcon path={path} />}
  />
)

export const PlaceholderRow = ({hasSpinner, type}: {hasSpinner: boolean; type: 'file' | 'folder'}) => (
  <RowFrame action={hasSpinner && <ProgressIndicator />} icon={<Icon type={`icon-${type}-placeholder-32`} />}>
    <Placeholder />
  </RowFrame>
)

const useStyles = styleSheetCreate(colors => ({
  content: {
    alignItems: 'center',
    alignSelf: 'stretch',
    borderBottomColor: colors.black_05_on_white,
    borderBottomWidth: 1,
    flex: 1,
    flexDirection: 'row',
    marginLeft: globalMargins.small,
    paddingRight: globalMargins.tiny,
  },
  faded: {opacity: 0.3},
  row: {alignItems: 'center', flexDirection: 'row', height: smallListItem2Height, width: '100%'},
  status: {alignItems: 'center', width: 48},
}))
