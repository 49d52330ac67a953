import {AlertHost} from '@/common-adapters/alert-host'
import {Box} from '@/common-adapters/box'
import {PopupRoot} from '@/common-adapters/portal'
import {TapGuard} from '@/common-adapters/tap-guard'
import {useIsCovered} from '@/common-adapters/use-borrowed-focus'
import {isReadyForScreens} from '@/constants/config'
import {RNApp} from '@/router-v2/rn-app'
import {useScreens} from '@/router-v2/use-screens'
import {globalStyles} from '@/styles'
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
  const isCovered = useIsCovered()
  return (
    <TapGuard>
      <Box
        importantForAccessibility={isCovered ? 'no-hide-descendants' : 'auto'}
        style={globalStyles.flexOne}
      >
        <RNApp />
      </Box>
      <PopupRoot />
      {hasOverlays && <Overlays />}
      <AlertHost />
    </TapGuard>
  )
}
