import {useIsFocused} from '@react-navigation/native'
import {HeaderLink, useBackPress} from '@/common-adapters'

interface Props {
  onBack: () => void
}

/** Leads to the step before within one screen, and so does the back key while no other screen lies above. */
export const StepBack = ({onBack}: Props) => {
  const isFocused = useIsFocused()
  return (
    <>
      <HeaderLink label="Back" onClick={onBack} />
      {isFocused && <BackKey onBack={onBack} />}
    </>
  )
}

const BackKey = ({onBack}: Props) => {
  useBackPress(onBack)
  return null
}
