import {Box2, Button, Icon, Text} from '@/common-adapters'
import {createInboxRefresh} from '@/constants/actions/chat'
import {anyChatWaitingKeys, waitingKeyInboxRefresh} from '@/constants/chat'
import {globalMargins, styleSheetCreate} from '@/styles'
import {appendNewChatBuilder} from '@/team-building/open'
import {useAnyErrors, useDispatch, useSelector} from '@/util/container'
import {BuildTeam} from './row/build-team'

/** What an inbox without conversations shows, once it is known to have none. */
export const NoRows = () => {
  const hasLoaded = useSelector(({chat2}) => chat2.inboxHasLoaded)
  const isBusy = useSelector(anyChatWaitingKeys)
  const hasFailed = !!useAnyErrors(waitingKeyInboxRefresh)
  if (!hasLoaded) return hasFailed && <NotLoaded />
  return (
    <>
      <NoChats />
      {!isBusy && <BuildTeam />}
    </>
  )
}

const NoChats = () => {
  const dispatch = useDispatch()
  return (
    <Box2 centerChildren direction="vertical" gap="small" style={useStyles().page}>
      <Icon type="icon-fancy-encrypted-phone-mobile-226-96" />
      <Box2 alignItems="center" direction="vertical">
        <Text type="BodySmall">All conversations are</Text>
        <Text type="BodySmall">end-to-end encrypted.</Text>
      </Box2>
      <Button fullWidth label="Start a new chat" onClick={() => dispatch(appendNewChatBuilder())} />
    </Box2>
  )
}

const NotLoaded = () => {
  const dispatch = useDispatch()
  return (
    <Box2 centerChildren direction="vertical" gap="small" style={useStyles().page}>
      <Text center type="BodySmall">
        Your conversations could not be loaded.
      </Text>
      <Button
        label="Try again"
        onClick={() => dispatch(createInboxRefresh({reason: 'componentNeverLoaded'}))}
      />
    </Box2>
  )
}

const useStyles = styleSheetCreate(() => ({
  page: {paddingHorizontal: globalMargins.small, paddingTop: globalMargins.xlarge},
}))
