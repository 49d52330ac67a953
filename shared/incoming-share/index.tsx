import {useEffect} from 'react'
import {StyleSheet} from 'react-native'
import {MobileSendToChat} from '@/chat/send-to-chat'
import {Box2, ClickableBox, Icon, Modal, Text, useModalHeaderTitleAndCancel} from '@/common-adapters'
import {createSetIncomingShareUseOriginal} from '@/constants/actions/config'
import {createSetIncomingShareSource} from '@/constants/actions/fs'
import {createClearModals} from '@/constants/actions/route-tree'
import {getLocalPathName} from '@/constants/fs/local-path'
import {IncomingShareType} from '@/constants/protocol/zarnith1'
import {Filename} from '@/fs/common'
import {globalMargins, globalStyles, useColors} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import {useNavigate} from '@/util/use-navigate'

const useHeader = () => {
  const dispatch = useDispatch()
  return useModalHeaderTitleAndCancel('Share to...', () => dispatch(createClearModals()))
}

/** Offers a chat or a folder for what another app has shared. */
export const IncomingShareMain = () => {
  const share = useSelector(({config}) => config.androidShare)
  const header = useHeader()
  if (!share)
    return (
      // A link may lead here when nothing has been shared.
      <Modal noScrollView header={header}>
        <Box2 centerChildren direction="vertical" style={globalStyles.flexOne}>
          <Text type="BodySmall">Nothing has been shared.</Text>
        </Box2>
      </Modal>
    )
  return share.type === IncomingShareType.file ? <Share path={share.url} /> : <Share text={share.text} />
}

const Share = ({path, text}: {path?: string; text?: string}) => {
  const dispatch = useDispatch()
  // The phone makes no smaller copy to choose from.
  useEffect(() => {
    dispatch(createSetIncomingShareUseOriginal({useOriginal: true}))
  }, [dispatch])
  const header = useHeader()
  const filename = getLocalPathName(path ?? '')
  const kind = path ? 'file' : 'text snippet'
  return (
    <Modal
      noScrollView
      footer={path ? {content: <SaveInFiles path={path} />} : undefined}
      header={{
        ...header,
        subTitle: filename ? <Filename filename={filename} type="BodyTiny" /> : `1 ${kind}`,
        subTitleAbove: true,
      }}
    >
      <MobileSendToChat isFromShareExtension sendPaths={path ? [path] : []} text={text} />
    </Modal>
  )
}

const SaveInFiles = ({path}: {path: string}) => {
  const colors = useColors()
  const dispatch = useDispatch()
  const {open} = useNavigate()
  const save = () => {
    dispatch(createSetIncomingShareSource({source: [{originalPath: path}]}))
    open({props: {index: 0}, selected: 'destinationPicker'})
  }
  return (
    <ClickableBox aria-label="Save in Files" role="button" style={styles.save} onClick={save}>
      <Icon color={colors.blue} type="iconfont-file" />
      <Text type="BodyBigLink">Save in Files</Text>
    </ClickableBox>
  )
}

const styles = StyleSheet.create({
  save: {
    alignItems: 'center',
    alignSelf: 'stretch',
    flexDirection: 'row',
    gap: globalMargins.tiny,
    justifyContent: 'center',
    minHeight: 40,
  },
})
