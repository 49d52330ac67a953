import {useIsFocused} from '@react-navigation/native'
import {useState} from 'react'
import {SimpleToast, useTimeout} from '@/common-adapters'
import type {MessageAttachment} from '@/constants/chat'
import {useDepChangeEffect, usePrevious} from '@/util/hooks'

/** Says "Saved" for a moment once the file has arrived in the phone's library. */
export const ShowToastAfterSaving = ({message}: {message: MessageAttachment}) => {
  const {transferErrMsg, transferState} = message
  const [visible, setVisible] = useState(false)
  const hideLater = useTimeout(() => setVisible(false), 1500)
  const before = usePrevious(transferState)
  useDepChangeEffect(() => {
    if (before !== 'mobileSaving' || transferState || transferErrMsg) return
    setVisible(true)
    hideLater()
  }, [transferState])
  return visible && <Saved />
}

/** The row below an open full screen sees the same save. */
const Saved = () => <SimpleToast iconType="iconfont-check" text="Saved" visible={useIsFocused()} />
