/*
 * Lists the previews of the text message at hand and picks a component for each by its type. The
 * message comes from context, so the container takes no props and draws nothing when there is no
 * such text.
 */
import {Box2} from '@/common-adapters'
import type {MessageText} from '@/constants/chat'
import type {UIMessageUnfurlInfo} from '@/constants/protocol/calls/chat-records'
import {UnfurlType} from '@/constants/protocol/chat1'
import {globalMargins} from '@/styles'
import {useMessage} from '../contexts'
import {UnfurlGeneric} from './generic'
import {UnfurlGiphy} from './giphy'
import {UnfurlMap} from './map'

/** The previews of a message's links. */
export const UnfurlListContainer = () => {
  const message = useMessage('text')
  if (!message) return null
  return (
    <Box2
      alignItems="flex-start"
      direction="vertical"
      gap="tiny"
      style={{marginVertical: globalMargins.xtiny}}
    >
      {[...message.unfurls.values()].map(info => (
        <Unfurl key={info.unfurlMessageID} info={info} message={message} />
      ))}
    </Box2>
  )
}

/**
 * A type other than giphy or generic draws nothing. Shared places arrive as generic previews with
 * a mapInfo, so that has to be checked before falling back to a page. The map gets its address
 * from the preview's content, while a page uses the one in info.
 */
const Unfurl = (props: {info: UIMessageUnfurlInfo; message: MessageText}) => {
  const {unfurl} = props.info
  if (unfurl.unfurlType === UnfurlType.giphy) return <UnfurlGiphy {...props} {...unfurl.giphy} />
  if (unfurl.unfurlType !== UnfurlType.generic) return null
  const {generic} = unfurl
  return generic.mapInfo ? (
    <UnfurlMap mapInfo={generic.mapInfo} media={generic.media} message={props.message} url={generic.url} />
  ) : (
    <UnfurlGeneric {...props} page={generic} />
  )
}
