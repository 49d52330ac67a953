/*
 * Offers commands that contain the typed text, in upper or lower case. The marker picks the
 * source, the bots' commands or the built-in ones, and the block map made from the bot settings
 * decides whether a row shows its description or a notice that the command is unavailable. A
 * blocked command stays in the list.
 */
import {Avatar, Box, Text} from '@/common-adapters'
import {getBotCommands, getBotRestrictBlockMap, getCommands} from '@/constants/chat'
import type {ConversationCommand} from '@/constants/protocol/calls/chat-records'
import {globalStyles} from '@/styles'
import {useSelector} from '@/util/container'
import {type ListProps, SuggestionList} from './list'

/**
 * Serves both the row and the inserted text, so that what is shown is what gets typed.
 */
const transformer = ({name, username}: ConversationCommand) => `${username ? '!' : '/'}${name}`

/** The built-in commands after "/", those of the conversation's bots after "!". */
export const CommandsList = (props: ListProps) => {
  const {conversationIDKey, filter, marker} = props
  const commands = useSelector(state =>
    (marker === '!' ? getBotCommands : getCommands)(state, conversationIDKey)
  )
  const settings = useSelector(state => state.chat2.botSettings.get(conversationIDKey))
  // An entry in the first map is enough, whatever its value, while the second needs a true one.
  // Either empties the list.
  const isAnswered = useSelector(
    ({chat2}) =>
      chat2.commandMarkdownMap.has(conversationIDKey) || chat2.giphyWindowMap.get(conversationIDKey)
  )
  // A command without a username adds an empty array, which flatMap drops. A bot with three
  // commands is listed three times.
  const bots = commands.flatMap(({username}) => username ?? [])
  // Without settings for the conversation this is undefined, and no row is marked as blocked.
  const blocked = settings && getBotRestrictBlockMap(settings, conversationIDKey, bots)
  return (
    <SuggestionList
      {...props}
      items={isAnswered ? [] : commands.filter(({name}) => name.includes(filter.toLowerCase()))}
      renderItem={({item}) => <Command command={item} isBlocked={blocked?.get(item.username ?? '')} />}
      rowHeight={56}
      transformer={transformer}
    />
  )
}

const Command = ({command, isBlocked}: {command: ConversationCommand; isBlocked?: boolean}) => (
  <>
    {!!command.username && <Avatar size={32} username={command.username} />}
    <Box style={globalStyles.flexOne}>
      <Text lineClamp={1} type="Body">
        <Text type="BodySemibold">{transformer(command)}</Text> {command.usage}
      </Text>
      <Text lineClamp={1} type={isBlocked ? 'BodySmallError' : 'BodySmall'}>
        {isBlocked ? 'Command unavailable due to bot restriction configuration.' : command.description}
      </Text>
    </Box>
  </>
)
