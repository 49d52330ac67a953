import {AlertHost} from '@/common-adapters/alert-host'
import {RNApp} from '@/router-v2/rn-app'
import {useSelector} from '@/util/container'
import {RuntimeStats} from './runtime-stats'

/** The whole window, each layer above the one before. */
export const Main = () => {
  const hasStats = useSelector(({config}) => !!config.runtimeStats)
  return (
    <>
      <RNApp />
      {hasStats && <RuntimeStats />}
      <AlertHost />
    </>
  )
}
