import type {ButtonProps} from '@/common-adapters/buttons/button'
import {createSkipTodo} from '@/constants/actions/people'
import {createEditAvatar, createShowUserProfile} from '@/constants/actions/profile'
import {createNavigateAppend, createSwitchTab} from '@/constants/actions/route-tree'
import {createEditEmail, createResendVerificationForPhoneNumber} from '@/constants/actions/settings'
import {createLaunchNewTeamWizardOrModal} from '@/constants/actions/teams'
import {createShowUser} from '@/constants/actions/tracker'
import type {TodoItem} from '@/constants/people/state'
import {webHost} from '@/constants/web-links'
import {appendPeopleBuilder} from '@/team-building/open'
import type {Action} from '@/util/action'
import {inSettings} from './places'

interface TaskButton extends Pick<ButtonProps, 'mode' | 'type'> {
  /** What the user waits for here; a todo has one at most. */
  call?: Action
  label: string
  /**
   * Dispatched in this order without waiting for a result; a failure here doesn't reach the
   * entry's error line.
   */
  steps?: ReadonlyArray<Action>
  url?: string
}

const account = inSettings('settingsTabs.accountTab')
const toTeams = createSwitchTab({tab: 'tabs.teamsTab'})
/**
 * In seconds, like the difference it is compared with.
 */
const halfAnHour = 1800

/**
 * Appends the git screen before the form, so that the form opens above it. `isTeam` travels in the
 * route's props.
 */
const newRepo = (label: string, isTeam: boolean): TaskButton => ({
  label,
  steps: [
    createNavigateAppend({path: ['settingsTabs.gitTab']}),
    createNavigateAppend({path: [{props: {isTeam}, selected: 'gitNewRepo'}]}),
  ],
})

/** What a todo offers; nothing for one that isn't to be shown. */
export const buttonsOf = ({confirmLabel, metadata, todoType}: TodoItem, username: string): TaskButton[] => {
  const confirm = (...steps: Action[]): TaskButton => ({label: confirmLabel, steps})
  // Being a `call`, it shows that it is waiting and can report an error.
  const skip: TaskButton = {call: createSkipTodo({type: todoType}), label: 'Skip', mode: 'Secondary'}
  switch (todoType) {
    case 'addEmail':
      return [confirm(...inSettings('settingsTabs.accountTab', 'settingsAddEmail')), skip]
    case 'addPhoneNumber':
      return [confirm(...inSettings('settingsTabs.accountTab', 'settingsAddPhone')), skip]
    case 'avatarTeam':
      return [confirm(toTeams)]
    case 'avatarUser':
      return [confirm(createEditAvatar())]
    case 'bio':
      return [confirm(createShowUser({asTracker: false, username}))]
    case 'chat':
      return [confirm(createSwitchTab({tab: 'tabs.chatTab'})), skip]
    case 'device':
      return [{...confirm(), url: `https://${webHost}/download`}, skip]
    case 'folder':
      return [confirm(createSwitchTab({tab: 'tabs.fsTab'})), skip]
    case 'follow':
      return [confirm(appendPeopleBuilder()), skip]
    case 'gitRepo':
      return [newRepo('Create a personal repo', false), newRepo('Create a team repo', true), skip]
    case 'paperkey':
      return [
        confirm(createNavigateAppend({path: [{props: {highlight: ['paper key']}, selected: 'deviceAdd'}]})),
      ]
    case 'proof':
      return [confirm(createShowUserProfile({username})), skip]
    case 'team':
      return [confirm(toTeams, createLaunchNewTeamWizardOrModal()), skip]
    case 'teamShowcase':
      return [confirm(toTeams), skip]
    case 'legacyEmailVisibility': {
      const no = {...skip, label: 'No'}
      // This check also narrows the metadata's type. Without an address there is nothing to make
      // searchable, so only the refusal is left.
      if (metadata?.type !== 'email') return [no]
      // The account screen is opened before the edit is dispatched, so the user is already there
      // when it takes effect.
      const steps = [...account, createEditEmail({email: metadata.email, makeSearchable: true})]
      return [{label: 'Make searchable', steps, type: 'Success'}, no]
    }
    case 'verifyAllEmail': {
      const manage: TaskButton = {label: 'Manage emails', mode: 'Secondary', steps: account}
      if (metadata?.type !== 'email') return [manage]
      // Both sides are in seconds. A date 600 seconds ago gives 600 < 1800 and so "Verify again";
      // exactly 1800 seconds ago, or a date of 0, gives "Verify".
      const label = Date.now() / 1000 - metadata.lastVerifyEmailDate < halfAnHour ? 'Verify again' : 'Verify'
      return [{call: createEditEmail({email: metadata.email, verify: true}), label, type: 'Success'}, manage]
    }
    case 'verifyAllPhoneNumber': {
      const manage: TaskButton = {label: 'Manage numbers', mode: 'Secondary', steps: account}
      if (metadata?.type !== 'phone') return [manage]
      // Dispatched as the first step, ahead of the screen for verifying, so the request is under
      // way when that opens.
      const resend = createResendVerificationForPhoneNumber({phoneNumber: metadata.phone})
      return [
        {...confirm(resend, createNavigateAppend({path: ['settingsVerifyPhone']})), type: 'Success'},
        manage,
      ]
    }
    default:
      // An empty list makes `Task` draw nothing, so a type without a case here stays out of the
      // feed.
      return []
  }
}
