import {useState} from 'react'
import {Box2, ProgressIndicator, Text} from '@/common-adapters'
import type {BotPublicCommands} from '@/constants/chat'

const shownAtFirst = 3

export const CommandsLabel = ({commands: list}: {commands?: BotPublicCommands}) => {
  const [showsAll, setShowsAll] = useState(false)
  const commands = list?.commands ?? []
  const shown = showsAll ? commands : commands.slice(0, shownAtFirst)
  const further = commands.length - shown.length
  return (
    <Box2 alignItems="flex-start" direction="vertical" gap="xtiny" style={{flexShrink: 1}}>
      <Text type="Body">{`messages that begin with bot commands${commands.length > 0 ? ':' : '.'}`}</Text>
      {!list && <ProgressIndicator />}
      {list?.loadError && <Text type="BodySmallError">Error loading bot public commands.</Text>}
      {shown.map((name, index) => (
        <Text key={index} type="Body">{`• !${name}`}</Text>
      ))}
      {further > 0 && (
        <Text type="Body">
          • and <Text type="BodyPrimaryLink" onClick={() => setShowsAll(true)}>{`${further} more`}</Text>
        </Text>
      )}
    </Box2>
  )
}
