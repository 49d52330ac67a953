import {useEffect, useSyncExternalStore} from 'react'
import {Keyboard} from 'react-native'
import {useHeldPage} from '@/common-adapters/modal/use-held-page'
import {ModalLayer} from '@/common-adapters/popups/modal-layer'
import {SimpleLoading} from '@/router-v2/loading'
import {getVisibleScreen, navigationRef_} from '@/router-v2/navigation'
import {useSelector} from '@/util/container'

const subscribe = (observer: () => void) => navigationRef_.addListener('state', observer)
const showsSwitcher = () => getVisibleScreen()?.name === 'accountSwitcher'

/** Covers the app while another user is being signed in: what the user began now would be done as that one. */
export const UserSwitch = () => {
  const isSwitching = useSelector(({config}) => config.loggedIn && config.userSwitching)
  // That locks itself, and shows who is to come.
  const isInSwitcher = useSyncExternalStore(subscribe, showsSwitcher)
  return isSwitching && !isInSwitcher && <Cover />
}

const Cover = () => {
  useHeldPage(true)
  useEffect(() => Keyboard.dismiss(), [])
  return (
    <ModalLayer>
      <SimpleLoading />
    </ModalLayer>
  )
}
