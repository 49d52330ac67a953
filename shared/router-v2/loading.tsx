import {useState} from 'react'
import {DelayedMounting} from '@/common-adapters/loading/delayed-mounting'
import {LoadingSplash} from '@/login/loading'
import {useScreens} from './use-screens'

/** Without a start there is no navigation, so the form takes the place of the splash. */
const Feedback = ({onBack}: {onBack: () => void}) => {
  const screens = useScreens()
  return screens && <screens.FeedbackOnStart onBack={onBack} />
}

/** Stands in for all screens until the service can be used. */
export const SimpleLoading = () => {
  const [isTelling, setIsTelling] = useState(false)
  // As a rule the start is over sooner than anybody could read about it.
  return (
    <DelayedMounting delay={300}>
      {isTelling ? (
        <Feedback onBack={() => setIsTelling(false)} />
      ) : (
        <LoadingSplash onFeedback={() => setIsTelling(true)} />
      )}
    </DelayedMounting>
  )
}
