import {ConversationBuiltinCommandTyp} from '@/constants/protocol/chat1/enums'
import {enumNumbers} from '@/constants/protocol/protocol-enum'

/** What a text that begins with a slash and the name becomes. */
const commands: Record<string, {usage: string; description: string; apply: (rest: string) => string}> = {
  me: {apply: rest => `_${rest}_`, description: 'Say what you are doing', usage: '<text>'},
  shrug: {apply: rest => `${rest} ¯\\\\_(ツ)_/¯`.trim(), description: 'Shrug', usage: '[text]'},
}

export const applyCommand = (text: string) => {
  const [, name = '', rest = ''] = text.match(/^\/(\w+)(?:\s+([\s\S]*))?$/) ?? []
  return commands[name]?.apply(rest) ?? text
}

export const builtinCommands = () =>
  enumNumbers(ConversationBuiltinCommandTyp).map(typ => ({
    commands:
      typ === ConversationBuiltinCommandTyp.none
        ? []
        : Object.entries(commands).map(([name, {description, usage}]) => ({description, name, usage})),
    typ,
  }))
