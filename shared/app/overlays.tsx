import {ResetModal} from '@/login/reset/modal'
import {useSelector} from '@/util/container'
import {GlobalError} from './global-error'
import {OutOfDate} from './out-of-date'
import {RuntimeStats} from './runtime-stats'

/** What the app itself has to say, above every screen and popup. */
export const Overlays = () => {
  const hasStats = useSelector(({config}) => !!config.runtimeStats)
  const isResetPending = useSelector(({autoreset}) => autoreset.active)
  return (
    <>
      {isResetPending && <ResetModal />}
      <GlobalError />
      <OutOfDate />
      {hasStats && <RuntimeStats />}
    </>
  )
}
