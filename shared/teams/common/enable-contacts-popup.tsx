import {useState} from 'react'
import {Button, Text} from '@/common-adapters'
import {createOpenAppSettings} from '@/constants/actions/config'
import {useDispatch} from '@/util/container'
import {CardPopup} from './card-popup'

interface Props {
  /** The user has refused access to the phone's contacts for good. */
  noAccess: boolean
  onClose: () => void
}

const Popup = ({onClose}: Pick<Props, 'onClose'>) => {
  const dispatch = useDispatch()
  const [isClosed, setClosed] = useState(false)
  if (isClosed) return null
  const close = () => {
    setClosed(true)
    onClose()
  }
  return (
    <CardPopup title="Enable contact sync" onClose={close}>
      <Text center type="Body">
        You previously disallowed syncing your phone contacts with Zarnith. To re-allow it, go to your phone
        settings under Zarnith.
      </Text>
      <Button fullWidth label="Open phone settings" onClick={() => dispatch(createOpenAppSettings())} />
    </CardPopup>
  )
}

export const EnableContactsPopup = ({noAccess, onClose}: Props) => noAccess && <Popup onClose={onClose} />
