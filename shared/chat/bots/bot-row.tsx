import type {ReactNode} from 'react'
import {Avatar, ConnectedUsernames, ListItem2, Text} from '@/common-adapters'
import type {FeaturedBot} from '@/constants/protocol/calls/chat-records'

interface Props {
  /** A button at the end of the row. */
  action?: ReactNode
  bot: Pick<FeaturedBot, 'botAlias' | 'botUsername' | 'description' | 'ownerTeam' | 'ownerUser'>
  firstItem: boolean
  onClick: (botUsername: string) => void
}

export const Bot = ({action, bot, firstItem, onClick}: Props) => {
  const {botAlias, botUsername, description, ownerTeam, ownerUser} = bot
  return (
    <ListItem2
      action={action}
      body={
        <>
          <Text lineClamp={1} type="BodySmall">
            <Text type="BodySemibold">{botAlias || botUsername}</Text>
            {'\u00a0• by\u00a0'}
            {ownerTeam || (
              <ConnectedUsernames
                type="BodySmallBold"
                usernames={ownerUser || botUsername}
                onUsernameClicked="profile"
              />
            )}
          </Text>
          {!!description && (
            <Text lineClamp={1} type="BodySmall">
              {description}
            </Text>
          )}
        </>
      }
      firstItem={firstItem}
      icon={<Avatar size={48} username={botUsername} />}
      type="Large"
      onClick={() => onClick(botUsername)}
    />
  )
}
