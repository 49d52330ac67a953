/*
 * Draws the red panel about a participant whose account was reset, with the choice to look at
 * their profile, let them in or go on without them. Each choice is a dispatched action, and the
 * panel keeps no record of the decision itself. Letting them in goes through useDialogCall, which
 * supplies the waiting state and the error shown below the buttons.
 */
import type {ReactNode} from 'react'
import {Box2, Button, Icon, Text} from '@/common-adapters'
import {createResetChatWithoutThem, createResetLetThemIn} from '@/constants/actions/chat'
import {createShowUserProfile} from '@/constants/actions/profile'
import {type ConversationIDKey, getMeta, getParticipantInfo} from '@/constants/chat'
import {niceError} from '@/engine/errors'
import {globalMargins, styleSheetCreate} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import {useDialogCall} from '@/util/use-dialog-call'

interface Props {
  conversationIDKey: ConversationIDKey
  /**
   * The account that was reset, not the current user.
   */
  username: string
}

/** Asks whether somebody who has reset their account may come back into the conversation. */
export const ResetUser = ({conversationIDKey, username}: Props) => {
  const styles = useStyles()
  const dispatch = useDispatch()
  // Counts the participants who have not reset and asks for more than one. With you, A and B in
  // the chat and A reset, two remain and the offer appears; with only you and A, one remains and
  // it doesn't, as nobody would be left to talk to.
  const allowChatWithoutThem = useSelector(state => {
    const {resetParticipants} = getMeta(state, conversationIDKey)
    return (
      getParticipantInfo(state, conversationIDKey).all.filter(name => !resetParticipants.has(name)).length > 1
    )
  })
  // The service's update takes the panel away.
  const {error, submit, waiting} = useDialogCall(
    () => createResetLetThemIn({conversationIDKey, username}),
    () => {}
  )
  // Shared by the name in the text and the button, so both lead to the same profile.
  const showProfile = () => dispatch(createShowUserProfile({username}))
  // A failure leaves the panel and its buttons in place with the reason beneath, so the user can
  // press again.
  return (
    <Box2 alignItems="center" direction="vertical" gap="small" style={styles.panel}>
      <Icon type="icon-skull-64" />
      <Line center>
        <Line onClick={showProfile}>{username}</Line> lost all their devices and this account has new keys. If
        you want to let them into this chat and folder's history, you should either:
      </Line>
      <Box2 direction="vertical" gap="tiny" style={styles.reasons}>
        <Line>1. Be satisfied with their new proofs, or</Line>
        <Line>2. Know them outside Zarnith and have gotten a thumbs up from them.</Line>
      </Box2>
      <Line center>{"Don't let them in until one of the above is\u00a0true."}</Line>
      <Box2 fullWidth direction="vertical" gap="tiny">
        <Button fullWidth backgroundColor="red" label="View profile" mode="Secondary" onClick={showProfile} />
        <Button
          fullWidth
          backgroundColor="red"
          label="Let them in"
          waiting={waiting}
          onClick={() => submit()}
        />
      </Box2>
      {error && <Line center>{`Failed to let them in. ${niceError(error)}`}</Line>}
      {allowChatWithoutThem && (
        <Line center>
          {'Or until you’re sure, '}
          <Line onClick={() => dispatch(createResetChatWithoutThem({conversationIDKey}))}>
            chat without them
          </Line>
        </Line>
      )}
    </Box2>
  )
}

/**
 * The given props are spread first, so the style, type and underline set here win over them. The
 * underline follows from onClick, which marks every pressable piece of text; a Line may also stand
 * inside another as part of its sentence.
 */
const Line = (props: {center?: boolean; children: ReactNode; onClick?: () => void}) => (
  <Text {...props} style={useStyles().line} type="BodySemibold" underline={!!props.onClick} />
)

const useStyles = styleSheetCreate(colors => ({
  line: {color: colors.whiteOrWhite},
  panel: {backgroundColor: colors.red, marginTop: globalMargins.tiny, padding: globalMargins.small},
  reasons: {maxWidth: 320},
}))
