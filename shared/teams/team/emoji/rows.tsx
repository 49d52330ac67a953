/*
 * Provides the rows of a team's emoji tab: one with buttons for adding an emoji or an alias, and
 * one for each existing emoji. They change nothing in the list themselves. After a removal,
 * onChange is called so that the owner of the list can read it again, and the same callback is
 * passed on to the modals.
 */
import {Box2, Button, ErrorBanner, Text} from '@/common-adapters'
import {emojiDataToRenderableEmoji, RPCToEmojiData, renderEmoji} from '@/common-adapters/emoji/renderable'
import type {OfConversation} from '@/constants/actions/chat/of-conversation'
import type {OfTeam} from '@/constants/actions/teams/of-team'
import {keyToConversationID} from '@/constants/chat/ids'
import type {Emoji} from '@/constants/protocol/calls/chat-records'
import {EmojiRemoteSourceTyp, localRemoveEmojiRpcPromise} from '@/constants/protocol/chat1'
import {getCanPerformByID} from '@/constants/teams/permissions'
import {globalMargins, globalStyles, padding, useColors} from '@/styles'
import {useSelector} from '@/util/container'
import {useCall} from '@/util/use-call'
import {useNavigate} from '@/util/use-navigate'
import {MoreButton} from '../../common/more-button'
import {Row} from '../../common/row'

interface Props extends OfTeam, OfConversation {
  /**
   * Required here, although the modals accept being opened without it.
   */
  onChange: () => void
}

export const EmojiAddRow = (props: Props) => {
  const colors = useColors()
  const {open} = useNavigate()
  return (
    <Box2
      fullWidth
      direction="horizontal"
      gap="tiny"
      style={{backgroundColor: colors.blueGrey, ...padding(globalMargins.xsmall, globalMargins.small)}}
    >
      <Button
        small
        label="Add emoji"
        mode="Secondary"
        style={globalStyles.flexOne}
        onClick={() => open({props, selected: 'teamAddEmoji'})}
      />
      <Button
        small
        label="Add alias"
        mode="Secondary"
        style={globalStyles.flexOne}
        onClick={() => open({props, selected: 'teamAddEmojiAlias'})}
      />
    </Box2>
  )
}

/**
 * Shows the emoji with its alias and a menu of what the user may do with it. Without any permitted
 * action the menu is left out, so it never opens empty.
 */
export const EmojiItemRow = ({conversationIDKey, emoji, onChange, teamID}: Props & {emoji: Emoji}) => {
  const {alias, creationInfo, isAlias, remoteSource} = emoji
  const {open} = useNavigate()
  const {deleteOtherEmojis, manageEmojis} = useSelector(state => getCanPerformByID(state, teamID))
  // False when the emoji has no creationInfo, provided the user's own name is known.
  const isYours = useSelector(({config}) => config.username === creationInfo?.username)
  // The server finds the emoji by alias and conversation, and the key is converted to the id the
  // call expects. The row dims while the call runs. On success onChange refreshes the list, on
  // failure the error appears under this row.
  const removal = useCall(
    () => localRemoveEmojiRpcPromise({alias, convID: keyToConversationID(conversationIDKey)}),
    {onSuccess: onChange}
  )
  // Aliases of stock emoji cannot be aliased further from here. An emoji without a remoteSource
  // passes the test, as undefined differs from stockalias.
  const mayAlias = manageEmojis && remoteSource?.typ !== EmojiRemoteSourceTyp.stockalias
  // manageEmojis alone covers only one's own emoji, and deleteOtherEmojis extends it to those of
  // others. Without manageEmojis even one's own cannot be removed.
  const mayRemove = manageEmojis && (deleteOtherEmojis || isYours)
  // Hands over this emoji as the preselected one, which the add row's button does not do.
  const addAlias = () =>
    open({props: {conversationIDKey, defaultSelected: emoji, onChange}, selected: 'teamAddEmojiAlias'})
  const menu = (
    <MoreButton
      items={[
        mayAlias && {onClick: addAlias, title: 'Add alias'},
        mayRemove && {
          danger: true,
          icon: 'iconfont-remove',
          onClick: () => removal.submit(),
          subTitle: 'For the whole team',
          title: isAlias ? 'Delete alias' : 'Delete emoji',
        },
      ]}
    />
  )
  return (
    <>
      <Row
        after={(mayAlias || mayRemove) && menu}
        before={renderEmoji({emoji: emojiDataToRenderableEmoji(RPCToEmojiData(emoji, false)), size: 32})}
        isDimmed={removal.waiting}
      >
        <Text lineClamp={1} type="Body">{`:${alias}:`}</Text>
      </Row>
      <ErrorBanner error={removal.error} />
    </>
  )
}
