/*
 * Offers the one action that fits an operation's result: copying it if the operation makes a
 * message, or else replying to whoever signed it. The operation's state supplies both the text and
 * the sender.
 */
import {Box2, Button, useCopy} from '@/common-adapters'
import {createPreviewConversation} from '@/constants/actions/chat'
import {createNavigateUp} from '@/constants/actions/route-tree'
import {makesMessage} from '@/constants/crypto/operations'
import {globalMargins, padding, styleSheetCreate} from '@/styles'
import {useDispatch} from '@/util/container'
import {type OperationProps, useOperation} from '../use-operation'

export const OutputActionsBar = ({disabled, operation}: OperationProps & {disabled: boolean}) => {
  const styles = useStyles()
  const dispatch = useDispatch()
  const {output, outputSenderUsername} = useOperation(operation)
  const {copy, notice} = useCopy()
  const signer = outputSenderUsername?.stringValue()
  // The order matters: this screen is left first, and then the conversation is opened.
  const reply = (username: string) => {
    dispatch(createNavigateUp())
    dispatch(createPreviewConversation({participants: [username], reason: 'search'}))
  }
  // Without a known signer there is nobody to reply to, so button is falsy and no bar is drawn.
  const button = makesMessage(operation)
    ? {label: 'Copy to clipboard', onClick: () => copy(output.stringValue())}
    : signer && {label: 'Reply in chat', onClick: () => reply(signer)}
  // The !! turns an empty name into false, which React renders as nothing.
  return (
    !!button && (
      <Box2 noShrink direction="vertical" style={styles.bar}>
        <Button fullWidth {...button} disabled={disabled} />
        {notice}
      </Box2>
    )
  )
}

const useStyles = styleSheetCreate(colors => ({
  bar: {backgroundColor: colors.blueGrey, ...padding(globalMargins.xsmall, globalMargins.small)},
}))
