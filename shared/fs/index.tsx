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
  const metadata = useFsPathMetadata(path)
  const favorites = useFsTlfs()
  useFsOnlineStatus()
  useFsTlf(path)
  const softError = useFsSoftError(path)
  // What is on view outlasts a file service that goes and comes back.
  const hasConnected = useSelector(({fs}) => fs.connections > 0)
  const {type} = usePathItem(path)
  if (!hasConnected) return <Loading />
  if (softError) return <Oops path={path} reason={softError} />
  const showsFolder = type === 'folder' || (getPathLevel(path) <= 3 && !hasSpecialFileElement(path))
  return showsFolder ? (
    <Browser favorites={favorites} metadata={metadata} path={path} />
  ) : (
    <FileScreen metadata={metadata} path={path} />
  )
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
