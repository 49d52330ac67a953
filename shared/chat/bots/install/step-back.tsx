import {Text, useBackPress} from '@/common-adapters'

/** Leads to the step before within one screen, and so does the back key. */
export const StepBack = ({onBack}: {onBack: () => void}) => {
  useBackPress(onBack)
  return (
    <Text type="BodyBigLink" onClick={onBack}>
      Back
    </Text>
  )
}
