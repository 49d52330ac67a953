import {useState} from 'react'
import {makeActionForOpenPathInFilesTab} from '@/constants/fs/open-path'
import {globalMargins, styleSheetCreate} from '@/styles'
import {useDispatch} from '@/util/container'
import {Box2} from '../box'
import {CopyText} from '../copy-text'
import {FloatingMenu} from '../floating-menu'
import {Text} from '../text'
import {InlineLink} from './links'

interface Props {
  allowFontScaling: boolean
  /** The path in the form that works everywhere, if it has one. */
  deeplinkPath: string
  /** As it was written. */
  rawPath: string
  standardPath: string
}

/** A file or a folder in a text. */
export const ZnfsPath = ({allowFontScaling, deeplinkPath, rawPath, standardPath}: Props) => {
  const styles = useStyles()
  const dispatch = useDispatch()
  const [visible, setVisible] = useState(false)
  const open = () => dispatch(makeActionForOpenPathInFilesTab(standardPath))
  return (
    <>
      <InlineLink allowFontScaling={allowFontScaling} onLongPress={() => setVisible(true)} onPress={open}>
        {rawPath}
      </InlineLink>
      <FloatingMenu
        closeOnSelect
        header={
          <Box2 fullWidth direction="vertical" gap="small" style={styles.header}>
            <Text center lineClamp={2} type="BodySemibold">
              {standardPath.split('/').at(-1)}
            </Text>
            {!!deeplinkPath && (
              <Box2 fullWidth direction="vertical" gap="xtiny">
                <Text type="BodySmallSemibold">Universal path:</Text>
                <CopyText multiline={3} text={deeplinkPath} />
              </Box2>
            )}
          </Box2>
        }
        items={[{onClick: open, title: 'Open'}]}
        visible={visible}
        onHidden={() => setVisible(false)}
      />
    </>
  )
}

const useStyles = styleSheetCreate(() => ({header: {padding: globalMargins.small}}))
