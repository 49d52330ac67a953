import {useIsFocused} from '@react-navigation/native'
import {useEffect} from 'react'
import {Banner, BannerParagraph} from '@/common-adapters'
import {createSetLastPublicBannerClosedTlf} from '@/constants/actions/fs'
import {type FsPath, getPathElements, hasPublicTag} from '@/constants/fs/paths'
import {useDispatch, useSelector} from '@/util/container'
import {openWebURL} from '@/util/open-url'
import {usePathItem} from '../common'

/** Warns that what goes in here is for all to see. Once closed, it stays so until another folder is browsed. */
export const PublicBanner = ({path}: {path: FsPath}) => {
  const dispatch = useDispatch()
  const isFocused = useIsFocused()
  const closedTlf = useSelector(state => state.fs.lastPublicBannerClosedTlf)
  const username = useSelector(state => state.config.username)
  const {writable} = usePathItem(path)
  const tlf = hasPublicTag(path) ? getPathElements(path)[2] : undefined
  useEffect(() => {
    if (isFocused && closedTlf && closedTlf !== tlf) dispatch(createSetLastPublicBannerClosedTlf({tlf: ''}))
  }, [closedTlf, dispatch, isFocused, tlf])
  if (!tlf || !writable || closedTlf === tlf) return null
  const url = `https://pub.zarnith.app/${tlf}`
  return (
    <Banner color="yellow" onClose={() => dispatch(createSetLastPublicBannerClosedTlf({tlf}))}>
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
