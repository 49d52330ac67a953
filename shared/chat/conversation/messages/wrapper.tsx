import {type ReactNode, use} from 'react'
import {shallowEqual} from 'react-redux'
import {Box, Text} from '@/common-adapters'
import {
  type ConversationIDKey,
  getMessage,
  getMessageCenterOrdinal,
  hasSuccessfulInlinePayments,
  isTextOrAttachment,
  type Ordinal,
} from '@/constants/chat'
import type {RootState} from '@/reducers'
import {globalMargins, globalStyles, styleSheetCreate} from '@/styles'
import {useSelector} from '@/util/container'
import {ConvoIDContext, OrdinalContext} from './contexts'
import {getEcrType} from './ecr-type'
import {EditCancelRetry} from './edit-cancel-retry'
import {RightSide} from './right-side'
import {SendIndicator} from './send-indicator'
import {Sent} from './sent'

/** Plain values only, so that nothing but a change that shows draws the row again. */
const getWrapperState = (state: RootState, conversationIDKey: ConversationIDKey, ordinal: Ordinal) => {
  const message = getMessage(state, conversationIDKey, ordinal)
  if (!message) return {}
  const {author, botUsername, id} = message
  const {exploded, explodedBy, submitState} = isTextOrAttachment(message) ? message : {}
  const center = getMessageCenterOrdinal(state, conversationIDKey)
  const isCentered = center?.ordinal === ordinal && center.highlightMode !== 'none'
  const isEditing = state.chat2.editingMap.get(conversationIDKey) === ordinal
  // From this device: it keeps the place that it had before the service numbered it.
  const youSent = author === state.config.username && id !== ordinal
  const isVideo = message.type === 'attachment' && message.inlineVideoPlayable
  return {
    botname: botUsername === author ? undefined : botUsername,
    ecrType: getEcrType(message, state.config.username),
    exploded,
    explodedBy,
    hasBeenEdited: 'hasBeenEdited' in message && message.hasBeenEdited,
    isEditing,
    isHighlighted: isCentered || isEditing,
    isOnItsWay: submitState === 'pending',
    showCoinsIcon: hasSuccessfulInlinePayments(state, message),
    showRevoked: 'deviceRevokedAt' in message && !!message.deviceRevokedAt,
    showSendIndicator: youSent && !!submitState && !exploded && !isVideo,
    youSent,
  }
}

interface Props {
  children: ReactNode
  ordinal: Ordinal
}

/** The frame of every message, with all that doesn't depend on its kind. */
export const WrapperMessage = ({children, ordinal}: Props) => {
  const styles = useStyles()
  const conversationIDKey = use(ConvoIDContext)
  const {
    ecrType,
    exploded,
    explodedBy,
    hasBeenEdited,
    isEditing,
    isHighlighted,
    isOnItsWay = false,
    showSendIndicator,
    youSent,
    ...icons
  } = useSelector(state => getWrapperState(state, conversationIDKey, ordinal), shallowEqual)
  const body = youSent ? (
    <Sent key={ordinal} isOnItsWay={isOnItsWay}>
      {children}
    </Sent>
  ) : (
    children
  )
  return (
    <OrdinalContext value={ordinal}>
      <Box style={[styles.row, isHighlighted && styles.highlighted]}>
        <Box style={[styles.body, isEditing && styles.editing, ecrType && styles.failed]}>
          {exploded ? (
            <Text type="BodyTiny">{explodedBy ? `EXPLODED BY ${explodedBy}` : 'EXPLODED'}</Text>
          ) : (
            body
          )}
          {hasBeenEdited && (
            <Text style={styles.edited} type="BodyTiny">
              EDITED
            </Text>
          )}
          {ecrType && <EditCancelRetry ecrType={ecrType} />}
        </Box>
        <RightSide {...icons} />
        {showSendIndicator && <SendIndicator key={ordinal} />}
      </Box>
    </OrdinalContext>
  )
}

const useStyles = styleSheetCreate(colors => ({
  body: {flex: 1},
  edited: {color: colors.black_20},
  editing: {paddingHorizontal: globalMargins.tiny},
  // Beside the sign that stays there.
  failed: {paddingRight: globalMargins.medium},
  highlighted: {backgroundColor: colors.yellowOrYellowAlt},
  row: {
    ...globalStyles.flexBoxRow,
    paddingBottom: globalMargins.xtiny,
    paddingLeft: 48,
    paddingRight: globalMargins.xsmall,
  },
}))
