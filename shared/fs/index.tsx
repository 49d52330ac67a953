import {Box} from '@/common-adapters'
import {defaultPath, type FsPath, getPathLevel, hasSpecialFileElement} from '@/constants/fs/paths'
import type {ScreenProps} from '@/constants/routes/route-table'
import {useColors} from '@/styles'
import {useSelector} from '@/util/container'
import {Browser} from './browser'
import {
  useFsOnlineStatus,
  useFsPathMetadata,
  useFsSoftError,
  useFsTlf,
  useFsTlfs,
  usePathItem,
} from './common'
import {FileScreen} from './file-screen'
import {MobileHeader} from './nav-header'
import {Loading} from './simple-screens/loading'
import {Oops} from './simple-screens/oops'

const Content = ({path}: {path: FsPath}) => {
  useFsPathMetadata(path)
  useFsTlfs()
  useFsOnlineStatus()
  useFsTlf(path)
  const softError = useFsSoftError(path)
  const isConnected = useSelector(state => state.fs.znfsDaemonStatus.rpcStatus === 'connected')
  const {type} = usePathItem(path)
  if (!isConnected) return <Loading />
  if (softError) return <Oops path={path} reason={softError} />
  const showsFolder = type === 'folder' || (getPathLevel(path) <= 3 && !hasSpecialFileElement(path))
  return showsFolder ? <Browser path={path} /> : <FileScreen path={path} />
}

/** The Files tab's first screen, and one more for each folder or file that is opened. */
export const ChooseComponent = ({route}: ScreenProps<'fsRoot'>) => {
  const colors = useColors()
  const path = route.params?.path ?? defaultPath
  return (
    <Box style={{backgroundColor: colors.white, flex: 1}}>
      <MobileHeader path={path} />
      <Content key={path} path={path} />
    </Box>
  )
}
