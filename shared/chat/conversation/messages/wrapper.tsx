import {type ReactNode, use} from 'react'
import {shallowEqual} from 'react-redux'
import {Box, Text} from '@/common-adapters'
import {
  type ConversationIDKey,
  getMessage,
  getMessageCenterOrdinal,
  hasSuccessfulInlinePayments,
  type Ordinal,
} from '@/constants/chat'
import type {RootState} from '@/reducers'
import {globalMargins, globalStyles, styleSheetCreate} from '@/styles'
import {useSelector} from '@/util/container'
import {ConvoIDContext, HighlightedContext, OrdinalContext} from './contexts'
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
  const written = message.type === 'text' || message.type === 'attachment' ? message : undefined
  const center = getMessageCenterOrdinal(state, conversationIDKey)
  const isCentered = center?.ordinal === ordinal && center.highlightMode !== 'none'
  const isEditing = state.chat2.editingMap.get(conversationIDKey) === ordinal
  return {
    botname: botUsername === author ? undefined : botUsername,
    ecrType: getEcrType(message, state.config.username),
    exploded: written?.exploded,
    explodedBy: written?.explodedBy,
    hasBeenEdited: 'hasBeenEdited' in message && message.hasBeenEdited,
    isEditing,
    isHighlighted: isCentered || isEditing,
    showCoinsIcon: hasSuccessfulInlinePayments(state, message),
    showRevoked: 'deviceRevokedAt' in message && !!message.deviceRevokedAt,
    submitState: written?.submitState,
    // From this device: it keeps the place that it had before the service numbered it.
    youSent: author === state.config.username && id !== ordinal,
  }
}

interface Props {
  /** What hangs below the message. */
  bottomChildren?: ReactNode
  children: ReactNode
  ordinal: Ordinal
}

/** The frame of every message, with all that doesn't depend on its kind. */
export const WrapperMessage = ({bottomChildren, children, ordinal}: Props) => {
  const styles = useStyles()
  const conversationIDKey = use(ConvoIDContext)
  const message = useSelector(state => getWrapperState(state, conversationIDKey, ordinal), shallowEqual)
  const {ecrType, exploded, isHighlighted = false, submitState, youSent} = message
  return (
    <OrdinalContext value={ordinal}>
      <HighlightedContext value={isHighlighted}>
        <Box style={[styles.row, isHighlighted && styles.highlighted]}>
          <Box style={[styles.body, message.isEditing && styles.editing]}>
            {exploded ? (
              <Text type="BodyTiny">
                {message.explodedBy ? `EXPLODED BY ${message.explodedBy}` : 'EXPLODED'}
              </Text>
            ) : youSent ? (
              <Sent key={ordinal} isOnItsWay={submitState === 'pending'}>
                {children}
              </Sent>
            ) : (
              children
            )}
            {message.hasBeenEdited && (
              <Text style={isHighlighted ? styles.editedHighlighted : styles.edited} type="BodyTiny">
                EDITED
              </Text>
            )}
            {bottomChildren}
            {ecrType && <EditCancelRetry ecrType={ecrType} />}
          </Box>
          <RightSide {...message} />
          {youSent && submitState && !exploded && <SendIndicator key={ordinal} />}
        </Box>
      </HighlightedContext>
    </OrdinalContext>
  )
}

const useStyles = styleSheetCreate(colors => ({
  body: {flex: 1},
  edited: {color: colors.black_20},
  editedHighlighted: {color: colors.black_20OrBlack},
  editing: {paddingHorizontal: globalMargins.tiny},
  highlighted: {backgroundColor: colors.yellowOrYellowAlt},
  row: {
    ...globalStyles.flexBoxRow,
    paddingBottom: globalMargins.xtiny,
    paddingLeft: 48,
    paddingRight: globalMargins.xsmall,
  },
}))
