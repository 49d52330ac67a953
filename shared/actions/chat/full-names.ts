import type {InboxUIItem} from '@/constants/protocol/calls/chat-records'

/** The full names of those who take part in the conversations, by username. */
export const fullNamesIn = (
  conversations: ReadonlyArray<InboxUIItem>,
  isWanted: (username: string) => boolean = () => true
) => {
  const names: Record<string, string> = {}
  for (const {participants} of conversations)
    for (const {assertion, fullName} of participants ?? [])
      if (fullName && isWanted(assertion)) names[assertion] = fullName
  return names
}
