import {Box2, Icon, Text} from '@/common-adapters'
import type {FsPath} from '@/constants/fs/paths'
import {useColors} from '@/styles'
import {useTlfOf} from '../common'
import {TopBar} from './top-bar'

export const OfflineFolder = ({path}: {path: FsPath}) => {
  const colors = useColors()
  const willSync = useTlfOf(path).syncConfig.mode === 'enabled'
  return (
    <>
      <TopBar path={path} />
      <Box2
        centerChildren
        fullWidth
        direction="vertical"
        gap="tiny"
        style={{backgroundColor: colors.blueGrey, flex: 1}}
      >
        <Icon color={colors.black_10} sizeType="Huge" type={willSync ? 'iconfont-clock' : 'iconfont-cloud'} />
        <Text type="BodySmall">
          {willSync ? 'This folder will sync once you get back online.' : "You haven't synced this folder."}
        </Text>
      </Box2>
    </>
  )
}
