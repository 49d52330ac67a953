import {useEffect} from 'react'
import {
  BackButton,
  BackKey,
  Box,
  Box2,
  Icon,
  Meta,
  SearchFilter,
  Text,
  useArrivalFocus,
  useReturnedFocus,
  useSafeAreaInsets,
} from '@/common-adapters'
import {createSetFolderViewFilter} from '@/constants/actions/fs'
import {isFolder} from '@/constants/fs/path-items'
import {defaultPath, type FsPath, hasPublicTag} from '@/constants/fs/paths'
import {
  globalMargins,
  globalStyles,
  hairlineWidth,
  stackHeaderHeight,
  styleSheetCreate,
  useColors,
} from '@/styles'
import {useDispatch} from '@/util/container'
import {
  Filename,
  PathItemAction,
  PathStatusIcon,
  UploadButton,
  useFolderFilter,
  useFsSoftError,
  usePathItem,
} from '../common'
import {MainBanner} from './main-banner'

const FolderViewFilter = ({setFilter}: {setFilter: (filter: string | null) => void}) => {
  const close = () => setFilter(null)
  useReturnedFocus()
  return (
    <>
      <BackKey onBack={close} />
      <SearchFilter
        focusOnMount
        mobileCancelButton
        placeholderCentered
        placeholderText="Filter"
        style={globalStyles.flexOne}
        onCancel={close}
        onChange={setFilter}
      />
    </>
  )
}

/** Back and the path's actions, or in their place the field that filters its rows. */
const ActionRow = ({path}: {path: FsPath}) => {
  const styles = useStyles()
  const dispatch = useDispatch()
  const canFilter = isFolder(path, usePathItem(path))
  const isFiltering = useFolderFilter(path) !== null && canFilter
  const softError = useFsSoftError(path)
  const setFilter = (filter: string | null) => dispatch(createSetFolderViewFilter({filter, path}))
  return (
    <Box style={styles.actions}>
      {isFiltering && <FolderViewFilter setFilter={setFilter} />}
      {/* Only hidden, so that the focus finds its way back. */}
      <Box style={isFiltering ? styles.hidden : styles.buttons}>
        <BackButton />
        <Box style={globalStyles.flexOne} />
        {!softError && (
          <>
            <UploadButton path={path} />
            {canFilter && (
              <Icon hint="Filter" padding="tiny" type="iconfont-filter" onClick={() => setFilter('')} />
            )}
            <PathItemAction clickable={{type: 'icon'}} initView="root" mode="screen" path={path} />
          </>
        )}
      </Box>
    </Box>
  )
}

export const MobileHeader = ({path}: {path: FsPath}) => {
  const colors = useColors()
  const styles = useStyles()
  const dispatch = useDispatch()
  const header = useArrivalFocus()
  const {top} = useSafeAreaInsets()
  // A filter lasts until another folder is opened, or its own is left.
  useEffect(() => {
    const clear = () => void dispatch(createSetFolderViewFilter({filter: null, path}))
    clear()
    return clear
  }, [dispatch, path])
  return (
    <Box2 ref={header} fullWidth noShrink direction="vertical" style={[styles.header, {paddingTop: top}]}>
      {path === defaultPath ? (
        <Box style={styles.rootTitle}>
          <Text heading type="BodyBig">
            Files
          </Text>
        </Box>
      ) : (
        <>
          <ActionRow path={path} />
          <Box2
            fullWidth
            alignItems="center"
            direction="horizontal"
            gap="tiny"
            role="heading"
            style={styles.title}
          >
            <PathStatusIcon showTooltipOnPressMobile path={path} />
            <Filename selectable path={path} type="BodyBig" />
            {hasPublicTag(path) && <Meta backgroundColor={colors.green} style={styles.tag} title="public" />}
          </Box2>
        </>
      )}
      <MainBanner />
    </Box2>
  )
}

const useStyles = styleSheetCreate(colors => ({
  actions: {alignItems: 'center', flexDirection: 'row', height: 56, paddingHorizontal: globalMargins.tiny},
  buttons: {alignItems: 'center', flex: 1, flexDirection: 'row'},
  header: {borderBottomColor: colors.black_10, borderBottomWidth: hairlineWidth},
  hidden: {display: 'none'},
  rootTitle: {alignItems: 'center', height: stackHeaderHeight, justifyContent: 'center'},
  tag: {alignSelf: 'center'},
  title: {paddingBottom: globalMargins.xsmall, paddingHorizontal: globalMargins.small},
}))
