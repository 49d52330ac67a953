import {useState} from 'react'
import {createCopyToClipboard} from '@/constants/actions/config'
import {styleSheetCreate, useColors} from '@/styles'
import {useDispatch} from '@/util/container'
import {useTimeout} from '@/util/use-timers'
import {Icon} from '../icon'
import {Toast} from '../notices/toast'
import {Text} from '../text/text'

/** Puts a text on the clipboard and says so. Place `notice` anywhere in the owner. */
export const useCopy = () => {
  const colors = useColors()
  const styles = useStyles()
  const dispatch = useDispatch()
  const [isVisible, setVisible] = useState(false)
  const hideLater = useTimeout(() => setVisible(false), 1500)
  return {
    copy: (text: string) => {
      dispatch(createCopyToClipboard({text}))
      setVisible(true)
      if (!isVisible) hideLater()
    },
    notice: (
      <Toast visible={isVisible}>
        <Icon color={colors.white} type="iconfont-clipboard" />
        <Text center style={styles.notice} type="BodySmallSemibold">
          Copied to clipboard
        </Text>
      </Toast>
    ),
  }
}

const useStyles = styleSheetCreate(colors => ({
  notice: {color: colors.white, paddingHorizontal: 10, paddingTop: 5},
}))
