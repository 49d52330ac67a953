import {useSelector} from '@/util/container'
import {DigestPanel} from './digest-panel'
import {Figures} from './figures'

/** Shows developers what the service does, for as long as it reports it. */
export const RuntimeStats = () => {
  const stats = useSelector(({config}) => config.runtimeStats)
  return (
    stats && (
      <>
        <DigestPanel events={stats.perfEvents} />
        <Figures stats={stats} />
      </>
    )
  )
}
