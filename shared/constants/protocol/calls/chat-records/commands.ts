/*
 * Describes the commands that a conversation offers and the feedback shown for them. A
 * `ConversationCommandGroups` either names a builtin set or carries its custom commands itself.
 */
import type {
  ConversationBuiltinCommandTyp,
  ConversationCommandGroupsTyp,
  UICommandStatusActionTyp,
  UICommandStatusDisplayTyp,
} from '../../chat1'
import type {List} from './list'

export interface ConversationCommand {
  description: string
  name: string
  usage: string
  /** The bot that answers it. */
  username?: string | null
}

export type ConversationCommandGroups =
  | {
      /**
       * Holds just the key of the set; its commands are in `builtinCommands`, which
       * `getStaticConfig` answers with.
       */
      typ: typeof ConversationCommandGroupsTyp.builtin
      builtin: ConversationBuiltinCommandTyp
    }
  | {typ: typeof ConversationCommandGroupsTyp.custom; custom?: {commands?: List<ConversationCommand>}}
  | {typ: typeof ConversationCommandGroupsTyp.none}

/** Help for the command that is being typed, as markdown. */
export interface UICommandMarkdown {
  body: string
  title?: string | null
}

export interface UICommandStatus {
  actions: Array<UICommandStatusActionTyp>
  displayText: string
  displayType: UICommandStatusDisplayTyp
}
