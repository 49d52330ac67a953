import {use} from 'react'
import {Box2, Divider, Markdown, NameWithIcon, Text} from '@/common-adapters'
import type {Message, MessageText} from '@/constants/chat'
import {UnfurlType} from '@/constants/protocol/chat1/enums'
import {globalMargins, globalStyles, padding, useColors} from '@/styles'
import {formatTimeForMessages} from '@/util/format-time'
import {TodayContext} from '@/util/today'
import {useOpenPage} from '../../conversation/messages/unfurl/use-open-page'

/** One for each preview of a web page, or one for a text that has no previews. */
export const linkRows = (message: Message) => {
  if (message.type !== 'text') return []
  if (message.unfurls.size === 0) return [<LinkRow key={`link ${message.id}`} message={message} />]
  return [...message.unfurls.values()].flatMap(({unfurl, url}, index) =>
    unfurl.unfurlType === UnfurlType.generic ? (
      <LinkRow key={`link ${message.id} ${index}`} message={message} title={unfurl.generic.title} url={url} />
    ) : (
      []
    )
  )
}

const LinkRow = ({message, title = '', url = ''}: {message: MessageText; title?: string; url?: string}) => {
  const colors = useColors()
  const open = useOpenPage(message, title, url)
  return (
    <>
      <Box2 direction="vertical" gap="tiny" style={padding(globalMargins.xsmall, globalMargins.small)}>
        <Box2 direction="horizontal" gap="tiny">
          <NameWithIcon
            colorFollowing
            horizontal
            avatarSize={32}
            containerStyle={globalStyles.flexOne}
            username={message.author}
          />
          <Text type="BodyTiny">{formatTimeForMessages(message.timestamp, use(TodayContext))}</Text>
        </Box2>
        <Markdown serviceOnly smallStandaloneEmoji style={{color: colors.black_50}}>
          {(message.decoratedText ?? message.text).stringValue()}
        </Markdown>
        {!!title && (
          <Text type="BodySmallPrimaryLink" onClick={open}>
            {title}
          </Text>
        )}
      </Box2>
      <Divider />
    </>
  )
}
