import {AlertHost} from '@/common-adapters/alert-host'
import {PopupRoot} from '@/common-adapters/portal'
import {RNApp} from '@/router-v2/rn-app'
import {useSelector} from '@/util/container'
import {GlobalError} from './global-error'
import {OutOfDate} from './out-of-date'
import {RuntimeStats} from './runtime-stats'

/** The whole window, each layer above the one before. */
export const Main = () => {
  const hasStats = useSelector(({config}) => !!config.runtimeStats)
  return (
    <>
      <RNApp />
      <PopupRoot />
      <GlobalError />
      <OutOfDate />
      {hasStats && <RuntimeStats />}
      <AlertHost />
    </>
  )
}
