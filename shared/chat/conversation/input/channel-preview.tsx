/*
 * Asks whether to join the channel and sends the answer as an action. The chosen answer is kept in
 * local state, which replaces the links with a progress text. An error under that answer's waiting
 * key brings the links back, so the user can choose again.
 */
import {useState} from 'react'
import {Banner, Box2, Text} from '@/common-adapters'
import {createJoinConversation, createLeaveConversation} from '@/constants/actions/chat'
import {
  type ConversationIDKey,
  getMeta,
  waitingKeyJoinConversation,
  waitingKeyLeaveConversation,
} from '@/constants/chat'
import {styleSheetCreate} from '@/styles'
import {useAnyErrors, useDispatch, useSelector} from '@/util/container'

/**
 * Each entry ties an action to its own waiting key, so that the failure looked up belongs to the
 * answer that was given. The key also serves as the React key in the list, and so has to differ
 * between entries.
 */
const answers = [
  {create: createJoinConversation, doing: 'Joining...', key: waitingKeyJoinConversation, label: 'Yes, join'},
  {
    create: createLeaveConversation,
    doing: 'Leaving...',
    key: waitingKeyLeaveConversation,
    label: 'No, thanks',
  },
]

/** Stands in for the input in a channel that the user only looks into. */
export const ChannelPreview = ({conversationIDKey}: {conversationIDKey: ConversationIDKey}) => {
  const styles = useStyles()
  const dispatch = useDispatch()
  const channelname = useSelector(state => getMeta(state, conversationIDKey).channelname)
  // Undefined until the first press. It isn't reset on success, so the progress text stays for as
  // long as this component does.
  const [clicked, setClicked] = useState<(typeof answers)[number]>()
  const hasFailed = useAnyErrors(clicked?.key ?? '')
  return (
    <Banner color="blue">
      <Box2 alignItems="center" direction="vertical" gap="tiny">
        <Text center style={styles.text} type="BodySemibold">
          Would you like to join #{channelname}?
        </Text>
        {clicked && !hasFailed ? (
          <Text style={styles.text} type="BodySemibold">
            {clicked.doing}
          </Text>
        ) : (
          <Box2 direction="horizontal" gap="medium">
            {answers.map(answer => (
              <Text
                key={answer.key}
                underline
                style={styles.text}
                type="BodySemiboldLink"
                onClick={() => {
                  // After a failed join, pressing 'No, thanks' makes the leave key the watched
                  // one.
                  setClicked(answer)
                  dispatch(answer.create({conversationIDKey}))
                }}
              >
                {answer.label}
              </Text>
            ))}
          </Box2>
        )}
      </Box2>
    </Banner>
  )
}

const useStyles = styleSheetCreate(colors => ({text: {color: colors.white}}))
