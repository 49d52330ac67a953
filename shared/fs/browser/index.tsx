import {useState} from 'react'
import {Banner, Box2, Icon} from '@/common-adapters'
import {parsePath} from '@/constants/fs/parse-path'
import type {FsPath} from '@/constants/fs/paths'
import {isOfflineUnsynced, resetBannerType} from '@/constants/fs/status'
import {globalStyles} from '@/styles'
import {useSelector} from '@/util/container'
import {ConflictBanner} from '../banner/conflict-banner'
import {PublicBanner} from '../banner/public-banner'
import {ResetParticipantsBanner} from '../banner/reset-banner'
import {Errs, type FsLoad, usePathItem} from '../common'
import {Footer} from '../footer'
import {OfflineFolder} from './offline-folder'
import {Root} from './root'
import {ConnectedRows} from './rows'
import {TopBar} from './top-bar'

const SelfReset = () => (
  <>
    <Banner color="red">Since you reset your account, participants have to accept to let you back in.</Banner>
    <Box2 centerChildren direction="vertical" style={globalStyles.flexOne}>
      <Icon type="icon-skull-64" />
    </Box2>
  </>
)

interface Props {
  favorites: FsLoad
  metadata: FsLoad
  path: FsPath
}

/** A folder that is being read stays on view when the network goes. */
const useIsUnavailable = (path: FsPath) => {
  const item = usePathItem(path)
  const isUnavailable = useSelector(({fs}) => isOfflineUnsynced(fs.znfsDaemonStatus, item, path))
  const [wasListed, setWasListed] = useState(false)
  if (!wasListed && !isUnavailable && item.type === 'folder' && item.progress === 'loaded') setWasListed(true)
  return isUnavailable && !wasListed
}

const Content = ({favorites, metadata, path}: Props) => {
  const isSelfReset = useSelector(state => resetBannerType(state, path) === 'self')
  const isUnavailable = useIsUnavailable(path)
  const {kind} = parsePath(path)
  if (kind === 'root') return <Root favorites={favorites} />
  if (kind === 'tlf-list') return <ConnectedRows favorites={favorites} metadata={metadata} path={path} />
  if (isSelfReset) return <SelfReset />
  return (
    <>
      <PublicBanner path={path} />
      <ConflictBanner path={path} />
      {isUnavailable ? (
        <OfflineFolder path={path} />
      ) : (
        <ConnectedRows
          favorites={favorites}
          header={
            <>
              <ResetParticipantsBanner path={path} />
              <TopBar path={path} />
            </>
          }
          metadata={metadata}
          path={path}
        />
      )}
    </>
  )
}

export const Browser = ({favorites, metadata, path}: Props) => (
  <>
    <Errs path={path} />
    <Content favorites={favorites} metadata={metadata} path={path} />
    <Footer path={path} />
  </>
)
