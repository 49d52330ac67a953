import {BackKey, HeaderLink} from '@/common-adapters'

interface Props {
  onBack: () => void
}

/** Leads to the step before within one screen, and so does the back key. */
export const StepBack = ({onBack}: Props) => (
  <>
    <HeaderLink label="Back" onClick={onBack} />
    <BackKey onBack={onBack} />
  </>
)
