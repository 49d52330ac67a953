import {CancelLink, RichButton, Text} from '@/common-adapters'
import {createSetTeamWizardTeamType} from '@/constants/actions/teams'
import {noTeamID} from '@/constants/teams/ids'
import {useDispatch} from '@/util/container'
import {useNavigate} from '@/util/use-navigate'
import {Step} from '../common/step'

const purposes = [
  {
    description: 'A small group of people, with no initial need for channels.',
    icon: 'icon-teams-type-squad-64',
    teamType: 'friends',
    title: 'Friends, family, or squad',
  },
  {
    description: 'With multiple roles and channels.',
    icon: 'icon-teams-type-business-64',
    teamType: 'project',
    title: 'A project, business or organization',
  },
  {
    description: 'A forum for people who share an interest or cause.',
    icon: 'icon-teams-type-community-64',
    teamType: 'community',
    title: 'A community',
  },
  {
    description: 'Start simple and go from there.',
    icon: 'icon-teams-type-notsure-64',
    teamType: 'other',
    title: "Other/You're not sure",
  },
] as const

export const TeamPurpose = () => {
  const dispatch = useDispatch()
  const {close} = useNavigate()
  return (
    <Step left={<CancelLink onClick={close} />} teamID={noTeamID} title="New team">
      <Text type="BodySemibold">What do you need a team for?</Text>
      {purposes.map(({teamType, ...purpose}) => (
        <RichButton
          key={teamType}
          {...purpose}
          onClick={() => dispatch(createSetTeamWizardTeamType({teamType}))}
        />
      ))}
    </Step>
  )
}
