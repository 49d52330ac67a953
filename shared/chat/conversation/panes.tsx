/*
 * Fills the place of a thread with a notice when there is nothing to read. The error pane takes
 * its reason from the store, while the reset pane is fixed. Neither has a button that leads on, so
 * whatever mounts them must also take them away.
 */
import {Box2, CopyableText, Icon, Text} from '@/common-adapters'
import {type ConversationIDKey, getMeta} from '@/constants/chat'
import {globalMargins, globalStyles, styleSheetCreate} from '@/styles'
import {useSelector} from '@/util/container'

/** In place of a conversation that could not be loaded. */
export const ConversationError = ({conversationIDKey}: {conversationIDKey: ConversationIDKey}) => {
  const styles = useStyles()
  // For a conversation in this state the snippet carries the error's text. It may be missing, and
  // then the field for copying is empty while the heading still stands.
  const reason = useSelector(state => getMeta(state, conversationIDKey).snippet)
  return (
    <Box2 direction="vertical" gap="small" style={styles.error}>
      <Text type="Header">There was an error loading this conversation.</Text>
      <Text type="Body">The error is:</Text>
      <CopyableText value={reason ?? ''} />
    </Box2>
  )
}

/** In place of a conversation that the user's account reset has shut them out of. */
export const YouAreReset = () => {
  const styles = useStyles()
  return (
    <Box2 direction="vertical" style={globalStyles.flexOne}>
      <Box2 centerChildren direction="vertical" style={globalStyles.flexOne}>
        <Icon type="icon-skull-64" />
      </Box2>
      <Box2 direction="vertical" style={styles.reset}>
        <Text center negative type="BodySemibold">
          Since you reset your account, participants have to accept to let you back in.
        </Text>
      </Box2>
    </Box2>
  )
}

const useStyles = styleSheetCreate(colors => ({
  error: {margin: globalMargins.medium},
  reset: {backgroundColor: colors.red, padding: globalMargins.small},
}))
