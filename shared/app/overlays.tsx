import {useSelector} from '@/util/container'
import {GlobalError} from './global-error'
import {OutOfDate} from './out-of-date'
import {RuntimeStats} from './runtime-stats'

/** What the app itself has to say, above every screen and popup. */
export const Overlays = () => {
  const hasStats = useSelector(({config}) => !!config.runtimeStats)
  return (
    <>
      <GlobalError />
      <OutOfDate />
      {hasStats && <RuntimeStats />}
    </>
  )
}
