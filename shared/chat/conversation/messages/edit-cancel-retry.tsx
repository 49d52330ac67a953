import {use} from 'react'
import {Box, Text, useTapPause} from '@/common-adapters'
import {createMessageDelete, createMessageRetry, createMessageSetEditing} from '@/constants/actions/chat'
import {getMessage, getMessageOrdinals} from '@/constants/chat'
import {styleSheetCreate} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import {capitalize} from '@/util/words'
import {askToDelete} from './ask-to-delete'
import {ConvoIDContext, OrdinalContext} from './contexts'
import type {EcrType} from './ecr-type'

/** Says why a message was not sent, and offers what can be done about it. */
export const EditCancelRetry = ({ecrType}: {ecrType: EcrType}) => {
  const styles = useStyles()
  const dispatch = useDispatch()
  const conversationIDKey = use(ConvoIDContext)
  const ordinal = use(OrdinalContext)
  const message = useSelector(state => getMessage(state, conversationIDKey, ordinal))
  const pause = useTapPause(useSelector(state => getMessageOrdinals(state, conversationIDKey)))
  const outboxID = message && 'outboxID' in message ? message.outboxID : undefined
  const reason = message && 'errorReason' in message ? message.errorReason : undefined

  const edit = () => dispatch(createMessageSetEditing({conversationIDKey, ordinal}))
  const retry = () => outboxID && dispatch(createMessageRetry({conversationIDKey, outboxID}))
  const cancel = () =>
    message && askToDelete(message, () => dispatch(createMessageDelete({conversationIDKey, ordinal})))
  return (
    <Box style={pause}>
      <Text type="BodySmall">
        <Text style={styles.failure} type="BodySmall">
          {`This messge failed to send${reason ? `. ${capitalize(reason)}` : ''}. `}
        </Text>
        {ecrType !== 'CANCEL' && (
          <>
            <Text
              underline
              style={styles.failure}
              type="BodySmall"
              onClick={ecrType === 'EDIT_CANCEL' ? edit : retry}
            >
              {ecrType === 'EDIT_CANCEL' ? 'Edit' : 'Retry'}
            </Text>
            {' or '}
          </>
        )}
        <Text underline style={styles.failure} type="BodySmall" onClick={cancel}>
          Cancel
        </Text>
      </Text>
    </Box>
  )
}

const useStyles = styleSheetCreate(colors => ({failure: {color: colors.redDarkOrRed}}))
