/*
 * Chooses by the store's state which of the app's own layers are mounted; where two overlap, the
 * later one lies on top.
 */
import {initialState as noQuestion} from '@/constants/pinentry'
import {Pinentry} from '@/login/pinentry'
import {ResetModal} from '@/login/reset/modal'
import {useSelector} from '@/util/container'
import {GlobalError} from './global-error'
import {OutOfDate} from './out-of-date'
import {RuntimeStats} from './runtime-stats'

/** What the app itself has to say, above every screen and popup. */
export const Overlays = () => {
  const hasStats = useSelector(({config}) => !!config.runtimeStats)
  const isResetPending = useSelector(({autoreset}) => autoreset.active && !autoreset.isPutOff)
  // The test is for the initial object itself, so an equal copy would still count as a question.
  // As the key, the text gives a different question a fresh Pinentry.
  const question = useSelector(
    ({pinentry}) => pinentry !== noQuestion && `${pinentry.prompt} ${pinentry.windowTitle}`
  )
  return (
    <>
      {isResetPending && <ResetModal />}
      {question && <Pinentry key={question} />}
      <GlobalError />
      <OutOfDate />
      {hasStats && <RuntimeStats />}
    </>
  )
}
