import {Box2, Text} from '@/common-adapters'
import type {BotPublicCommands} from '@/constants/chat'
import type {TeamBotSettings} from '@/constants/protocol/calls/chat-records'
import type {Channels} from './channel-picker'
import {CommandsLabel} from './commands-label'

interface Props {
  channels: Channels
  commands?: BotPublicCommands
  settings: TeamBotSettings
  username: string
}

/** What a restricted bot reads. */
export const PermsList = ({channels, commands, settings: {cmds, convs, mentions}, username}: Props) => (
  <Box2 direction="vertical" gap="tiny">
    {!cmds && !mentions && <Text type="Body">• no messages, the bot is in write only mode</Text>}
    {cmds && (
      <Box2 alignItems="flex-start" direction="horizontal" gap="xtiny">
        <Text type="Body">•</Text>
        <CommandsLabel commands={commands} />
      </Box2>
    )}
    {mentions && <Text type="Body">{`• messages it has been mentioned in with @${username}`}</Text>}
    {!!convs?.length && (
      <Text heading type="BodySemibold">
        In these channels:
      </Text>
    )}
    {convs?.map(id => (
      <Text key={id} type="Body">{`• #${channels.get(id)?.channelname ?? ''}`}</Text>
    ))}
  </Box2>
)
