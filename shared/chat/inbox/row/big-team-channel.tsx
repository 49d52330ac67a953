import {shallowEqual} from 'react-redux'
import {Box2, ClickableBox, Icon, Text} from '@/common-adapters'
import {createNavigateToThread} from '@/constants/actions/chat'
import {getHasBadge, getHasUnread, getMeta, getUnsent, isMuted} from '@/constants/chat'
import type {UIInboxBigTeamChannelRow} from '@/constants/protocol/calls/chat-records'
import {SnippetDecoration} from '@/constants/protocol/chat1/enums'
import type {RootState} from '@/reducers'
import {globalMargins, globalStyles, styleSheetCreate, useColors} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import {bigRowHeight} from '../rows'
import {UnreadDot} from './unread-dot'

const getLook = (state: RootState, {channelname, convID}: UIInboxBigTeamChannelRow) => {
  const meta = getMeta(state, convID)
  return {
    channelname: meta.channelname || channelname,
    decoration: meta.snippetDecoration,
    hasBadge: getHasBadge(state, convID),
    hasDraft: !!getUnsent(state, convID),
    hasError: meta.trustedState === 'error',
    isMuted: isMuted(state, convID),
    isUnread: getHasUnread(state, convID),
  }
}

export const BigTeamChannel = ({channel}: {channel: UIInboxBigTeamChannelRow}) => {
  const colors = useColors()
  const dispatch = useDispatch()
  const styles = useStyles()
  const look = useSelector(state => getLook(state, channel), shallowEqual)
  const open = () => dispatch(createNavigateToThread({conversationIDKey: channel.convID, reason: 'inboxBig'}))
  return (
    <ClickableBox role="button" style={styles.row} onClick={open}>
      <Box2 direction="horizontal" gap="xtiny" style={styles.title}>
        <Text lineClamp={1} style={styles.hash} type="Body">
          {'# '}
          <Text
            style={look.hasError ? styles.error : look.isUnread ? styles.unread : styles.read}
            type="Body"
          >
            {look.channelname}
          </Text>
        </Text>
        {look.isMuted && <Icon type="icon-shh-26-21" />}
      </Box2>
      {look.hasDraft && <Icon sizeType="Small" type="iconfont-edit" />}
      {look.decoration === SnippetDecoration.pendingMessage && (
        <Icon color={colors.black_20} sizeType="Small" type="iconfont-hourglass" />
      )}
      {look.decoration === SnippetDecoration.failedPendingMessage && (
        <Icon color={colors.red} type="iconfont-exclamation" />
      )}
      {(look.hasBadge || look.isUnread) && <UnreadDot hasBadge={look.hasBadge} />}
    </ClickableBox>
  )
}

const useStyles = styleSheetCreate(colors => ({
  error: {color: colors.redDarkOrRed},
  hash: {color: colors.black_20},
  read: {color: colors.black_63},
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: globalMargins.xtiny,
    height: bigRowHeight,
    paddingLeft: globalMargins.large + globalMargins.tiny,
    paddingRight: globalMargins.tiny,
  },
  title: globalStyles.flexOne,
  unread: {...globalStyles.fontBold, color: colors.blackOrWhite},
}))
