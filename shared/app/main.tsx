import {AlertHost} from '@/common-adapters/alert-host'
import {PopupRoot} from '@/common-adapters/portal'
import {isReadyForScreens} from '@/constants/config'
import {RNApp} from '@/router-v2/rn-app'
import {useScreens} from '@/router-v2/use-screens'
import {useOnceTrue, useSelector} from '@/util/container'

const Overlays = () => {
  const screens = useScreens()
  return screens && <screens.Overlays />
}

/** The whole window, each layer above the one before. */
export const Main = () => {
  // Before the first screen there is nothing to say, unless the start itself goes wrong.
  const hasOverlays = useOnceTrue(
    useSelector(({config}) => isReadyForScreens(config) || config.globalError !== undefined)
  )
  return (
    <>
      <RNApp />
      <PopupRoot />
      {hasOverlays && <Overlays />}
      <AlertHost />
    </>
  )
}
