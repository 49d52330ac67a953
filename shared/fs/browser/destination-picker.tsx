import {useIsFocused} from '@react-navigation/native'
import {
  Box2,
  ClickableBox,
  Divider,
  HeaderLink,
  Icon,
  Modal,
  smallListItem2Height,
  Text,
} from '@/common-adapters'
import {createCopy} from '@/constants/actions/fs'
import {createClearModals} from '@/constants/actions/route-tree'
import {makeActionForOpenPathInFilesTab} from '@/constants/fs/open-path'
import {defaultPath, type FsPath, isInTlf} from '@/constants/fs/paths'
import {getDestinationPickerPathName} from '@/constants/fs/transfers'
import type {ScreenProps} from '@/constants/routes/route-table'
import {globalMargins, globalStyles, styleSheetCreate} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import {useNavigate} from '@/util/use-navigate'
import {PublicBanner} from '../banner/public-banner'
import {Errs, Filename, useFsOnlineStatus, useFsPathMetadata, useFsTlfs, usePathItem} from '../common'
import {Root} from './root'
import {ConnectedRows} from './rows'

const SaveHere = ({path}: {path: FsPath}) => {
  const styles = useStyles()
  const dispatch = useDispatch()
  const isFocused = useIsFocused()
  const save = () => {
    if (!isFocused) return
    dispatch(createCopy({destinationParentPath: path}))
    dispatch(createClearModals())
    dispatch(makeActionForOpenPathInFilesTab(path))
  }
  return (
    <ClickableBox role="button" style={styles.save} onClick={save}>
      <Icon type="icon-folder-copy-32" />
      <Text type="BodyBigLink">Save here</Text>
    </ClickableBox>
  )
}

/** Where shared files are to be saved. Each folder that is opened is one more of these screens. */
export const DestinationPicker = ({route}: ScreenProps<'destinationPicker'>) => {
  const {headerRightButton, index} = route.params
  const {close} = useNavigate()
  const path = useSelector(({fs}) => fs.destinationPicker.destinationParentPath[index] ?? defaultPath)
  const targetName = useSelector(({fs}) => getDestinationPickerPathName(fs.destinationPicker))
  const {writable} = usePathItem(path)
  const metadata = useFsPathMetadata(path)
  const favorites = useFsTlfs()
  useFsOnlineStatus()
  return (
    <Modal
      noScrollView
      header={{
        hideBorder: true,
        leftButton: <HeaderLink label="Back" onClick={close} />,
        rightButton: headerRightButton,
        subTitle: <Filename filename={targetName} type="BodyTiny" />,
        subTitleAbove: true,
        title: 'Save in...',
      }}
    >
      <Box2 fullWidth direction="vertical" style={globalStyles.flexOne}>
        <Divider />
        <Errs path={path} />
        <PublicBanner isLasting path={path} />
        {isInTlf(path) && writable && <SaveHere path={path} />}
        {path === defaultPath ? (
          <Root destinationPickerIndex={index} favorites={favorites} />
        ) : (
          <ConnectedRows
            destinationPickerIndex={index}
            favorites={favorites}
            metadata={metadata}
            path={path}
          />
        )}
        <Divider />
      </Box2>
    </Modal>
  )
}

const useStyles = styleSheetCreate(colors => ({
  save: {
    alignItems: 'center',
    backgroundColor: colors.blueLighter3,
    flexDirection: 'row',
    gap: globalMargins.small,
    height: smallListItem2Height,
    paddingHorizontal: globalMargins.small,
  },
}))
