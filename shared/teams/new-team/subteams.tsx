import {Text} from '@/common-adapters'
import {createSetTeamWizardSubteams} from '@/constants/actions/teams'
import {newTeamWizardTeamID} from '@/constants/teams/ids'
import {toTeamnamePart} from '@/constants/teams/names'
import {useDispatch, useSelector} from '@/util/container'
import {pluralize} from '@/util/words'
import {Step} from '../common/step'
import {NameRows, useNameRows} from './name-rows'
import {useKeptAnswers} from './use-kept-answers'

export const CreateSubteams = () => {
  const dispatch = useDispatch()
  const wizard = useSelector(({teams}) => teams.newTeamWizard)
  const list = useNameRows(wizard.subteams ?? ['', '', ''])
  const subteams = [...new Set(list.names)]
  useKeptAnswers({subteams: list.names.length > 0 ? list.names : undefined})
  const label =
    subteams.length > 0
      ? `Continue with ${subteams.length} ${pluralize('subteam', subteams.length)}`
      : 'Continue without subteams'
  return (
    <Step
      button={{label, onClick: () => dispatch(createSetTeamWizardSubteams({subteams}))}}
      picture="icon-illustration-teams-subteams-460-96"
      teamID={newTeamWizardTeamID}
      title="Create subteams"
    >
      <Text type="BodySmall">
        Subteams are cryptographically distinct, and can welcome people who aren’t elsewhere in your team
        hierarchy.
      </Text>
      <NameRows clean={toTeamnamePart} list={list} maxLength={16} noun="subteam" prefix={`${wizard.name}.`} />
    </Step>
  )
}
