import {createBlockConversation} from '@/constants/actions/chat'
import {createLeaveTeam} from '@/constants/actions/teams'
import {createReportUser, createSetUserBlocks} from '@/constants/actions/users'
import {isAssertion} from '@/constants/chat/names'
import type {ChatInboxModals} from '@/constants/routes/chat'
import type {BlockState, UsersState} from '@/constants/users'

export type BlockParams = ChatInboxModals['chatBlockingModal']

/** The text shown is the one that is sent. */
export const reasons = [
  "I don't know this person",
  'Spam',
  'Harassment',
  'Obscene material',
  'Other...',
] as const

export interface Report {
  extraNotes: string
  includeTranscript: boolean
  reason: (typeof reasons)[number]
}

export const defaultReport: Report = {extraNotes: '', includeTranscript: true, reason: reasons[0]}

/** What the user has chosen about one person; the rest stays as it is. */
export type Choice = Partial<BlockState> & {report?: Report}

interface Choices {
  /** Leave and block the team, or the conversation. */
  blockTeam: boolean
  /** By username. */
  newBlocks: ReadonlyMap<string, Choice>
}

/** Whom the dialog is mainly about, and who else may be blocked: nobody who has no account yet. */
export const peopleOf = ({others = [], username}: BlockParams) =>
  !username && others.length === 1
    ? {adderUsername: others[0], otherUsernames: []}
    : {adderUsername: username, otherUsernames: others.filter(name => !isAssertion(name))}

/** A conversation with one person alone goes with them. */
export const offersToLeave = ({others = [], team, username}: BlockParams) =>
  !!team || others.length !== (username ? 0 : 1)

export const firstChoices = (params: BlockParams): Choices => {
  const {blockUserByDefault, context, flagUserByDefault, reportUserByDefault} = params
  const {adderUsername} = peopleOf(params)
  const newBlocks = new Map<string, Choice>()
  if (blockUserByDefault && adderUsername) {
    const reason = flagUserByDefault ? 'Obscene material' : defaultReport.reason
    const report = reportUserByDefault ? {...defaultReport, reason} : undefined
    newBlocks.set(adderUsername, {chatBlocked: true, followBlocked: true, report})
  }
  return {blockTeam: context !== 'message-popup', newBlocks}
}

/** What a person's rows show: the choice, and where there is none what holds already. */
export const shownFor = (
  {newBlocks}: Choices,
  blockMap: UsersState['blockMap'],
  username: string
): Choice => ({
  ...blockMap.get(username.toLowerCase()),
  ...newBlocks.get(username),
})

/** What "Finish" does. */
export const wishesOf = (params: BlockParams, choices: Choices, blockMap: UsersState['blockMap']) => {
  const {convID, team} = params
  const {adderUsername = ''} = peopleOf(params)
  const people = [...choices.newBlocks]
  const blocks = people
    .filter(([, {chatBlocked, followBlocked}]) => chatBlocked !== undefined || followBlocked !== undefined)
    .map(([username, choice]) => ({
      setChatBlock: choice.chatBlocked,
      setFollowBlock: choice.followBlocked,
      username,
    }))
  const reports = people.flatMap(([username, {report}]) =>
    report
      ? createReportUser({
          comment: report.extraNotes,
          convID: convID ?? null,
          includeTranscript: report.includeTranscript && !!convID,
          reason: report.reason,
          username,
        })
      : []
  )
  // Without a row of its own, the conversation goes with the person.
  const leaves =
    choices.blockTeam && (offersToLeave(params) || shownFor(choices, blockMap, adderUsername).chatBlocked)
  return {
    blockConversation:
      leaves && !team && convID
        ? createBlockConversation({conversationIDKey: convID, reportUser: reports.length > 0})
        : undefined,
    leaveTeam: leaves && team ? createLeaveTeam({permanent: true, teamname: team}) : undefined,
    reports,
    setBlocks: blocks.length > 0 ? createSetUserBlocks({blocks}) : undefined,
  }
}
