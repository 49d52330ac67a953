/*
 * Draws the preview of an ordinary web page as a card: site and date, title, description and
 * picture. Title and still picture open the page through the same callback, while a video keeps
 * the tap for playing. Whether the picture shows depends on the collapsed flag in info, which the
 * Caret toggles.
 */
import {use} from 'react'
import {Box2, Text} from '@/common-adapters'
import type {UnfurlGeneric as Page} from '@/constants/protocol/calls/chat-records'
import {globalStyles} from '@/styles'
import {formatTimeForMessages} from '@/util/format-time'
import {TodayContext} from '@/util/today'
import {Caret, cardAllowance, UnfurlCard, type UnfurlProps} from './card'
import {UnfurlImage} from './image'
import {useOpenPage} from './use-open-page'

/** The preview of a web page. */
export const UnfurlGeneric = ({page, ...unfurl}: UnfurlProps & {page: Page}) => {
  const {description, favicon, media, publishTime, siteName, title} = page
  const {isCollapsed, url} = unfurl.info
  // A picture without a positive width and height counts as none, since its room in the thread is
  // worked out from them.
  const picture = media && media.width > 0 && media.height > 0 ? media : undefined
  // Gets the message too, because the page that opens is settled by the links in the text and not
  // by the preview's address alone.
  const open = useOpenPage(unfurl.message, title, url)
  // publishTime is in seconds, and zero or nothing leaves the date out. Reading the context inside
  // that condition is allowed for use, unlike for other hooks. The caret also stays while
  // collapsed, even without a picture, so that a hidden preview can be brought back.
  const site = (
    <>
      <Text lineClamp={2} type="BodySmall">
        {siteName}
        {!!publishTime && ` • Published ${formatTimeForMessages(publishTime * 1000, use(TodayContext))}`}
      </Text>
      {(isCollapsed || picture) && <Caret {...unfurl} />}
    </>
  )
  return (
    <UnfurlCard {...unfurl} favicon={favicon} site={site}>
      <Text style={globalStyles.fontSemibold} type="BodyPrimaryLink" onClick={open}>
        {title}
      </Text>
      {!!description && (
        <Text selectable lineClamp={5} type="Body">
          {description}
        </Text>
      )}
      {picture && !isCollapsed && (
        <Box2 alignItems="center" direction="vertical">
          <UnfurlImage
            allowance={cardAllowance}
            image={picture}
            label={title}
            onClick={picture.isVideo ? undefined : open}
          />
        </Box2>
      )}
    </UnfurlCard>
  )
}
