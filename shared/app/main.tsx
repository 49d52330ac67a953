import {useIsCovered} from '@/common-adapters/focus/use-borrowed-focus'
import {Box} from '@/common-adapters/layout/box'
import {AlertHost} from '@/common-adapters/popups/alert-host'
import {PopupRoot} from '@/common-adapters/popups/portal'
import {TapGuard} from '@/common-adapters/presses/tap-guard'
import {isReadyForScreens} from '@/constants/config'
import {RNApp} from '@/router-v2/rn-app'
import {useScreens} from '@/router-v2/use-screens'
import {globalStyles} from '@/styles'
import {useOnceTrue, useSelector} from '@/util/container'
import {UserSwitch} from './user-switch'

const Overlays = () => {
  const screens = useScreens()
  return screens && <screens.Overlays />
}

/** The whole window, each layer above the one before. */
export const Main = () => {
  // Before the first screen there is nothing to say, unless the start itself goes wrong, which an update may mend.
  const hasOverlays = useOnceTrue(
    useSelector(
      ({config}) =>
        isReadyForScreens(config) ||
        config.globalError !== undefined ||
        config.appOutOfDateStatus === 'critical'
    )
  )
  const isCovered = useIsCovered()
  return (
    <TapGuard>
      <Box
        // A phone would make a view of it only while it is covered, and take all screens out of the window for that.
        collapsable={false}
        importantForAccessibility={isCovered ? 'no-hide-descendants' : 'auto'}
        style={globalStyles.flexOne}
      >
        <RNApp />
      </Box>
      <PopupRoot />
      <UserSwitch />
      {hasOverlays && <Overlays />}
      <AlertHost />
    </TapGuard>
  )
}
