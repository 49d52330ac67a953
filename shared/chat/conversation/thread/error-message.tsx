/*
 * Explains a failed attempt to create a conversation and offers the ways on. A pure function,
 * describe, turns the stored error into a heading, a message, the refused names and perhaps a
 * second attempt, and the component draws whichever of these it gets. The second attempt
 * dispatches the creation again with the participants that describe chose, and the other button
 * leads back to the inbox.
 */
import {Avatar, Box2, Button, Icon, Text, WaitingButton} from '@/common-adapters'
import {createCreateConversation, createNavigateToInbox} from '@/constants/actions/chat'
import {type ChatState, waitingKeyCreating} from '@/constants/chat'
import {StatusCode} from '@/constants/protocol/zarnith1'
import {globalMargins, styleSheetCreate, useColors} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'

/**
 * Without an error the result is empty, so the pane shows only its icon and the Okay button.
 */
const describe = (error: ChatState['createConversationError']) => {
  if (!error) return {}
  const {allowedUsers, code, disallowedUsers, message} = error
  // Gives undefined when nobody is allowed, which hides the button: a conversation can't be tried
  // with no participants.
  const tryWith = (label: string) => (allowedUsers.length ? {label, participants: allowedUsers} : undefined)
  // For other failures the error's own message is shown. Retry appears only if nobody was refused,
  // since the same attempt would otherwise leave people out unsaid.
  if (code !== StatusCode.scteamcontactsettingsblock)
    return {
      again: disallowedUsers.length ? undefined : tryWith('Retry'),
      heading: 'There was an error creating the conversation.',
      message,
    }
  const [only] = disallowedUsers
  // Names the person only when nobody else is left. With one refused and none allowed there is no
  // second attempt; with one refused and one allowed the code falls through to the list and offers
  // to create with the allowed one.
  if (only && disallowedUsers.length === 1 && allowedUsers.length === 0)
    return {
      heading: `You cannot start a conversation with @${only}.`,
      message: `@${only}'s contact restrictions prevent you from getting in touch. Contact them outside Zarnith to proceed.`,
    }
  return {
    again: disallowedUsers.length ? tryWith('Create without them') : undefined,
    heading: 'The following people cannot be added to the conversation:',
    message:
      'Their contact restrictions prevent you from getting in touch. Contact them outside Zarnith to proceed.',
    refused: disallowedUsers,
  }
}

/** Why a conversation could not be made, in its place. */
export const ErrorMessage = () => {
  const styles = useStyles()
  const {black_20} = useColors()
  const dispatch = useDispatch()
  const {
    again,
    heading,
    message,
    refused = [],
  } = describe(useSelector(({chat2}) => chat2.createConversationError))
  return (
    <Box2 fullWidth alignItems="center" direction="vertical" gap="small" style={styles.pane}>
      <Icon color={black_20} sizeType="Huge" type="iconfont-warning" />
      {heading && (
        <Text center type="Header">
          {heading}
        </Text>
      )}
      {refused.length > 0 && (
        <Box2 fullWidth direction="vertical" gap="tiny">
          {refused.map(username => (
            <Box2 key={username} direction="horizontal" gap="small">
              <Avatar size={48} username={username} />
              <Text type="BodySemibold">{username}</Text>
            </Box2>
          ))}
        </Box2>
      )}
      {message && (
        <Text center selectable type="BodyBig">
          {message}
        </Text>
      )}
      <Box2 fullWidth direction="vertical" gap="small">
        {again && (
          <WaitingButton
            fullWidth
            label={again.label}
            waitingKey={waitingKeyCreating}
            onClick={() => dispatch(createCreateConversation({participants: again.participants}))}
          />
        )}
        <Button
          fullWidth
          label={again ? 'Cancel' : 'Okay'}
          type={again ? 'Dim' : 'Default'}
          onClick={() => dispatch(createNavigateToInbox())}
        />
      </Box2>
    </Box2>
  )
}

const useStyles = styleSheetCreate(() => ({pane: {padding: globalMargins.small}}))
