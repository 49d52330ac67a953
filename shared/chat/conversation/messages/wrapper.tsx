/*
 * Puts a message's body into a row and hangs the marks around it that its state calls for. One
 * selector call yields all the flags: those that the row needs itself are picked out by name, and
 * the rest goes on to RightSide. The ordinal is provided as context, because parts such as
 * ReactionsRow and SendIndicator don't get it as a prop.
 */
import {type ReactNode, use} from 'react'
import {shallowEqual} from 'react-redux'
import {Box, Text} from '@/common-adapters'
import type {Ordinal} from '@/constants/chat'
import {globalMargins, globalStyles, styleSheetCreate} from '@/styles'
import {useSelector} from '@/util/container'
import {ConvoIDContext, OrdinalContext} from './contexts'
import {EditCancelRetry} from './edit-cancel-retry'
import {ExplodingHeightRetainer} from './exploding/height-retainer'
import {LongPressable} from './long-pressable'
import {PendingBackground} from './payment/pending-background'
import {ReactionsRow} from './reactions/row'
import {RightSide} from './right-side'
import {SendIndicator} from './send-indicator'
import {Sent} from './sent'
import {getWrapperState} from './wrapper-state'

interface Props {
  /** What hangs under the body. */
  bottomChildren?: ReactNode
  children: ReactNode
  ordinal: Ordinal
}

/** The frame of every message, with all that doesn't depend on its kind. */
export const WrapperMessage = ({bottomChildren, children, ordinal}: Props) => {
  const styles = useStyles()
  const conversationIDKey = use(ConvoIDContext)
  // A flag that is added to getWrapperState and not named here lands in icons: it is passed to
  // RightSide and, if truthy, makes that appear. Without a message the selector gives an empty
  // object, hence the two defaults, and icons is empty as well.
  const {
    canReply = false,
    ecrType,
    exploding,
    hasBeenEdited,
    hasReactions,
    isEditing,
    isHighlighted,
    isOnItsWay = false,
    isPendingPayment,
    showSendIndicator,
    youSent,
    ...icons
  } = useSelector(state => getWrapperState(state, conversationIDKey, ordinal), shallowEqual)
  // The key makes a row that is reused for another ordinal start a new Sent, instead of carrying
  // over the state of the last message.
  const body = youSent ? (
    <Sent key={ordinal} isOnItsWay={isOnItsWay}>
      {children}
    </Sent>
  ) : (
    children
  )
  return (
    <OrdinalContext value={ordinal}>
      <LongPressable canReply={canReply} style={[styles.row, isHighlighted && styles.highlighted]}>
        {isPendingPayment && <PendingBackground />}
        <Box style={[styles.body, isEditing && styles.editing, ecrType && styles.failed]}>
          {exploding ? <ExplodingHeightRetainer>{body}</ExplodingHeightRetainer> : body}
          {hasBeenEdited && <Text type="BodyTiny">EDITED</Text>}
          {bottomChildren}
          {ecrType && <EditCancelRetry ecrType={ecrType} />}
          {hasReactions && <ReactionsRow />}
        </Box>
        {Object.values(icons).some(Boolean) && <RightSide {...icons} />}
        {showSendIndicator && <SendIndicator key={ordinal} />}
      </LongPressable>
    </OrdinalContext>
  )
}

const useStyles = styleSheetCreate(colors => ({
  body: {flex: 1},
  editing: {paddingHorizontal: globalMargins.tiny},
  // Beside the sign that stays there.
  failed: {paddingRight: globalMargins.medium},
  highlighted: {backgroundColor: colors.yellowOrYellowDeep},
  row: {
    ...globalStyles.flexBoxRow,
    borderRadius: 0,
    paddingBottom: globalMargins.xtiny,
    paddingLeft: 48,
    paddingRight: globalMargins.xsmall,
  },
}))
