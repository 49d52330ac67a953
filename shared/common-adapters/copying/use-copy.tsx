import {useEffect, useState} from 'react'
import {createCopyToClipboard} from '@/constants/actions/config'
import {styleSheetCreate, useColors} from '@/styles'
import {carryOut} from '@/util/carry-out'
import {useDispatch} from '@/util/container'
import {globalFailure} from '@/util/global-failure'
import {useTimeout} from '@/util/use-timers'
import {Icon} from '../icon'
import {Toast} from '../notices/toast'
import {Text} from '../text/text'

/** Puts a text on the clipboard and says so once it is there. Place `notice` anywhere in the owner. */
export const useCopy = () => {
  const colors = useColors()
  const styles = useStyles()
  const dispatch = useDispatch()
  const [isVisible, setVisible] = useState(false)
  const hideLater = useTimeout(() => setVisible(false), 1500)
  useEffect(() => {
    if (isVisible) hideLater()
  }, [hideLater, isVisible])
  return {
    /** Tells whether it has worked. If not, that stands above every screen. */
    copy: async (text: string) => {
      try {
        await carryOut(dispatch, () => createCopyToClipboard({text}))
        setVisible(true)
        return true
      } catch (error) {
        dispatch(globalFailure(error))
        return false
      }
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
