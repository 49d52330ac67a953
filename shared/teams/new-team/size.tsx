import {RichButton} from '@/common-adapters'
import {createSetTeamWizardTeamSize} from '@/constants/actions/teams'
import {newTeamWizardTeamID} from '@/constants/teams/ids'
import {useDispatch} from '@/util/container'
import {Step} from '../common/step'

export const MakeBigTeam = () => {
  const dispatch = useDispatch()
  return (
    <Step teamID={newTeamWizardTeamID} title="Make it a big team?">
      <RichButton
        description="With multiple roles and channels. Big team chats appear in the lower section in the inbox."
        icon="icon-teams-size-big-64"
        title="Yes, make it a big team"
        onClick={() => dispatch(createSetTeamWizardTeamSize({isBig: true}))}
      />
      <RichButton
        description="You can always make it a big team later."
        icon="icon-teams-size-small-64"
        title="No, keep it a simple conversation for now"
        onClick={() => dispatch(createSetTeamWizardTeamSize({isBig: false}))}
      />
    </Step>
  )
}
