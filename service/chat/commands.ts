import {ConversationBuiltinCommandTyp} from '@/constants/protocol/chat1/enums'
import {enumNumbers} from '@/constants/protocol/protocol-enum'

/** What a text that begins with a slash and the name becomes; some stay, and are acted on once sent. */
const commands: Record<string, {usage: string; description: string; apply?: (rest: string) => string}> = {
  flip: {
    description: 'Flip a coin, draw a number, shuffle a list or deal cards',
    usage: '[1..6 | a, b, c | cards]',
  },
  giphy: {description: 'Find a moving picture', usage: '[words]'},
  location: {description: 'Share where you are', usage: '[live 15m | stop]'},
  me: {apply: rest => `_${rest}_`, description: 'Say what you are doing', usage: '<text>'},
  // Unescaped, the backslash and the underscores would only format the text.
  shrug: {apply: rest => `${rest} ¯\\\\\\_(ツ)\\_/¯`.trim(), description: 'Shrug', usage: '[text]'},
}

export const describeCommand = (name: string) => (Object.hasOwn(commands, name) ? commands[name] : undefined)

export const applyCommand = (text: string) => {
  const [, name = '', rest = ''] = text.match(/^\/(\w+)(?:\s+([\s\S]*))?$/) ?? []
  return describeCommand(name)?.apply?.(rest) ?? text
}

export const builtinCommands = () =>
  enumNumbers(ConversationBuiltinCommandTyp).map(typ => ({
    commands:
      typ === ConversationBuiltinCommandTyp.none
        ? []
        : Object.entries(commands).map(([name, {description, usage}]) => ({description, name, usage})),
    typ,
  }))
