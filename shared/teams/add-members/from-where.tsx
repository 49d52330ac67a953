import {CancelLink, HeaderLink, RichButton, Text} from '@/common-adapters'
import {createCancelAddMembersWizard, createFinishNewTeamWizard} from '@/constants/actions/teams'
import {useDispatch} from '@/util/container'
import {Step} from '../common/step'
import {useAddMembersWizard, useSources} from './use-wizard'

export const AddFromWhere = () => {
  const dispatch = useDispatch()
  const {creationError, isCreating, isNewTeam, teamID} = useAddMembersWizard()
  const sources = useSources(teamID)
  const finish = () => dispatch(createFinishNewTeamWizard())
  return (
    <Step
      error={creationError}
      isLocked={isCreating}
      left={isNewTeam ? undefined : <CancelLink onClick={() => dispatch(createCancelAddMembersWizard())} />}
      right={isNewTeam && <HeaderLink label="Skip" waiting={isCreating} onClick={finish} />}
      teamID={teamID}
      title="Add/Invite people"
    >
      <Text type="Body">
        {isNewTeam ? 'Where will your first team members come from?' : 'How would you like to add people?'}
      </Text>
      <RichButton
        description="Search users by username."
        icon="icon-teams-add-search-64"
        title="From Zarnith"
        onClick={sources.search}
      />
      <RichButton
        description="Enter one or multiple email addresses."
        icon="icon-teams-add-email-list-64"
        title="A list of email addresses"
        onClick={sources.email}
      />
      <RichButton
        description="Add your friends, family, or colleagues."
        icon="icon-teams-add-phone-contacts-64"
        title="From your contacts"
        onClick={sources.contacts}
      />
      <RichButton
        description="Enter one or multiple phone numbers"
        icon="icon-teams-add-number-list-64"
        title="A list of phone numbers"
        onClick={sources.phone}
      />
    </Step>
  )
}
