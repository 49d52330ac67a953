import {Banner, BannerParagraph, Box2, LoadingLine} from '@/common-adapters'
import {createLoadPathMetadata, createShowHideDiskSpaceBanner} from '@/constants/actions/fs'
import {tlfTypeAndNameToPath} from '@/constants/fs/paths'
import {humanizeBytes} from '@/constants/fs/sizes'
import {getMainBannerType} from '@/constants/fs/status'
import {useDispatch, useSelector} from '@/util/container'

export const MainBanner = () => {
  const dispatch = useDispatch()
  const type = useSelector(({fs}) => getMainBannerType(fs.znfsDaemonStatus, fs.overallSyncStatus))
  const threshold = useSelector(({fs}) => fs.settings.spaceAvailableNotificationThreshold)
  const username = useSelector(state => state.config.username)
  const retry = () => dispatch(createLoadPathMetadata({path: tlfTypeAndNameToPath('private', username)}))
  switch (type) {
    case 'none':
      return null
    case 'offline':
      return <Banner color="blue">You are offline.</Banner>
    case 'trying-to-connect':
      return (
        <Box2 fullWidth direction="horizontal">
          <LoadingLine />
        </Box2>
      )
    case 'low-on-space':
      return (
        <Banner color="yellow" onClose={() => dispatch(createShowHideDiskSpaceBanner({show: false}))}>
          {`You have less than ${humanizeBytes(threshold, 0)} of storage space left.`}
        </Banner>
      )
    case 'out-of-space':
      return (
        <Banner color="red">
          <BannerParagraph
            bannerColor="red"
            content={[
              'Your phone is out of space and some folders could not be properly synced. Make some space and ',
              {onClick: retry, text: 'retry the sync'},
              '.',
            ]}
          />
        </Banner>
      )
  }
}
