import {AsWritten, Box2, Button, ScrollView, Text} from '@/common-adapters'
import {createDownload} from '@/constants/actions/fs'
import type {FsPath} from '@/constants/fs/paths'
import {humanReadableFileSize} from '@/constants/fs/sizes'
import {globalMargins, globalStyles, styleSheetCreate} from '@/styles'
import {useDispatch} from '@/util/container'
import {hasShare, ItemIcon, LastModifiedLine, PathItemAction, useFileContextOf, usePathItem} from '../common'

const ShareButton = ({onClick}: {onClick: () => void}) => <Button label="Share" onClick={onClick} />

/** For what can't be shown: what it is, and what can still be done with it. */
export const DefaultView = ({path}: {path: FsPath}) => {
  const styles = useStyles()
  const dispatch = useDispatch()
  const item = usePathItem(path)
  const fileContext = useFileContextOf(path)
  return (
    <ScrollView contentContainerStyle={styles.card} style={styles.page}>
      <Box2 centerChildren fullWidth direction="vertical" gap="xtiny">
        <ItemIcon path={path} size={96} />
        <Text center type="BodyBig">
          <AsWritten>{item.name}</AsWritten>
        </Text>
        <Text type="BodySmall">{humanReadableFileSize(item.size)}</Text>
        <LastModifiedLine mode="default" path={path} />
        {item.type === 'symlink' && <Text type="BodySmall">This is a symlink.</Text>}
      </Box2>
      <Text center type="BodySmall">
        This document can not be opened on mobile. You can still interact with it using the ••• menu.
      </Text>
      <Box2 alignItems="center" direction="vertical" gap="tiny">
        {hasShare('screen', path, item, fileContext) && (
          <PathItemAction
            clickable={{component: ShareButton, type: 'component'}}
            initView="share"
            mode="screen"
            path={path}
          />
        )}
        {item.type === 'file' && (
          <Button label="Download" mode="Secondary" onClick={() => dispatch(createDownload({path}))} />
        )}
      </Box2>
    </ScrollView>
  )
}

const useStyles = styleSheetCreate(colors => ({
  card: {...globalStyles.flexBoxCenter, flexGrow: 1, gap: globalMargins.medium, padding: globalMargins.large},
  page: {backgroundColor: colors.white, flex: 1},
}))
