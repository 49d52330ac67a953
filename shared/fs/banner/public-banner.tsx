import {useIsFocused} from '@react-navigation/native'
import {useEffect} from 'react'
import {Banner, BannerParagraph} from '@/common-adapters'
import {createSetLastPublicBannerClosedTlf} from '@/constants/actions/fs'
import {type FsPath, getPathElements, hasPublicTag} from '@/constants/fs/paths'
import {useDispatch, useSelector} from '@/util/container'
import {openWebURL} from '@/util/open-url'
import {usePathItem} from '../common'

interface PublicBannerProps {
  /** It can't be closed, as the next tap may be the one that it warns of. */
  isLasting?: boolean
  path: FsPath
}

/** Warns that what goes in here is for all to see. Once closed, it stays so until another folder is browsed. */
export const PublicBanner = ({isLasting = false, path}: PublicBannerProps) => {
  const dispatch = useDispatch()
  const isFocused = useIsFocused()
  const closedTlf = useSelector(state => state.fs.lastPublicBannerClosedTlf)
  const username = useSelector(state => state.config.username)
  const {writable} = usePathItem(path)
  const tlf = hasPublicTag(path) ? getPathElements(path)[2] : undefined
  useEffect(() => {
    if (isFocused && closedTlf && closedTlf !== tlf) dispatch(createSetLastPublicBannerClosedTlf({tlf: ''}))
  }, [closedTlf, dispatch, isFocused, tlf])
  if (!tlf || !writable || (closedTlf === tlf && !isLasting)) return null
  const closeIt = () => dispatch(createSetLastPublicBannerClosedTlf({tlf}))
  const url = `https://pub.zarnith.app/${tlf}`
  return (
    <Banner color="yellow" onClose={isLasting ? undefined : closeIt}>
      <BannerParagraph
        bannerColor="yellow"
        content={
          tlf === username
            ? [
                'Everything you upload in here can be viewed by everyone at ',
                {onClick: () => openWebURL(url), text: url},
                '.',
              ]
            : 'Everything you upload here is public.'
        }
      />
    </Banner>
  )
}
