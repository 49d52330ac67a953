import {createAddMembersWizardPushMembers} from '@/constants/actions/teams'
import {userSearchBulkEmailOrPhoneSearchRpcPromise} from '@/constants/protocol/zarnith1'
import {newTeamWizardTeamID, type TeamID} from '@/constants/teams/ids'
import {teamCreationWaitingKey} from '@/constants/teams/waiting-keys'
import type {AddingMemberEntry} from '@/constants/teams/wizards'
import {appendNewTeamBuilder} from '@/team-building/open'
import {assertionToDisplay} from '@/util/assertions'
import {carryOut} from '@/util/carry-out'
import {useAnyWaiting, useDispatch, useSelector} from '@/util/container'
import {splitEmails} from '@/util/email-address'
import {getPlace} from '@/util/place'
import {useCall} from '@/util/use-call'
import {useNavigate} from '@/util/use-navigate'

/** The people being added, to a team that exists or to the one that is being made. */
export const useAddMembersWizard = () => {
  const wizard = useSelector(({teams}) => teams.addMembersWizard)
  const isNewTeam = wizard.teamID === newTeamWizardTeamID
  const creationError = useSelector(({teams}) => (isNewTeam ? teams.newTeamWizard.error : undefined))
  const isCreating = useAnyWaiting(teamCreationWaitingKey)
  return {...wizard, creationError, isCreating, isNewTeam}
}

/** The places that people can come from. */
export const useSources = (teamID: TeamID) => {
  const dispatch = useDispatch()
  const {open} = useNavigate()
  return {
    contacts: () => open('teamAddToTeamContacts'),
    email: () => open('teamAddToTeamEmail'),
    phone: () => open('teamAddToTeamPhone'),
    search: () => dispatch(appendNewTeamBuilder(teamID)),
  }
}

/** Has the service find out who is behind addresses and numbers, and hands them to the wizard. */
export const useLookUp = (noneValid: string, waitingKey?: string) => {
  const dispatch = useDispatch()
  return useCall(async (query: {emails: string; phoneNumbers?: string[]}) => {
    const {isOpen, run} = getPlace()
    const found = await userSearchBulkEmailOrPhoneSearchRpcPromise(query, waitingKey)
    if (!isOpen()) return
    if (!found?.length) throw new Error(noneValid)
    const members = found.map(
      ({assertion, foundUser, username}): AddingMemberEntry =>
        foundUser
          ? {assertion: username, resolvedFrom: assertion, role: 'writer'}
          : {assertion, role: 'writer'}
    )
    // The service says nothing of what it can't read.
    const read = new Set(found.map(({assertion}) => assertionToDisplay(assertion).toLowerCase()))
    const typed = splitEmails(query.emails)
    const malformed = typed.filter(address => !read.has(address.toLowerCase()))
    await run(() => carryOut(dispatch, () => createAddMembersWizardPushMembers({malformed, members})))
  })
}
