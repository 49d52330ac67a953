import {Banner, BannerParagraph, Box2, LoadingLine} from '@/common-adapters'
import {createLoadPathMetadata} from '@/constants/actions/fs'
import {tlfTypeAndNameToPath} from '@/constants/fs/paths'
import {getMainBannerType} from '@/constants/fs/status'
import {useDispatch, useSelector} from '@/util/container'

export const MainBanner = () => {
  const dispatch = useDispatch()
  const type = useSelector(({fs}) => getMainBannerType(fs.znfsDaemonStatus, fs.overallSyncStatus))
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
