/*
 * Draws an overlay that lists the people behind the reactions to one message, a section for each
 * reaction. The reactions arrive ready ordered from the row beneath the message, so a tap on a
 * section's button goes to the store and comes back as a new prop. The sheet keeps no state of its
 * own, not even whether it is open: calling onHidden makes the row take it away.
 */
import {Box2, Button, NameWithIcon, Overlay, SectionList, Text, useSafeAreaInsets} from '@/common-adapters'
import type {OfMessage} from '@/constants/actions/chat/of-conversation'
import {createShowUserProfile} from '@/constants/actions/profile'
import {globalMargins, padding, styleSheetCreate} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import {ReactButton} from './button'
import type {OrderedReaction} from './order'
import {useReacting} from './use-reacting'

/**
 * The message's ids come in beside these, and useReacting needs them to know which message is
 * meant.
 */
interface Props extends OfMessage {
  onHidden: () => void
  reactions: ReadonlyArray<OrderedReaction>
  you: string
}

/** Who has reacted with what. */
export const ReactionTooltip = ({onHidden, reactions, you, ...ids}: Props) => {
  const styles = useStyles()
  const {bottom} = useSafeAreaInsets()
  const dispatch = useDispatch()
  const {pick, toggle} = useReacting(ids)
  // Used for full names alone. Somebody who isn't in the map is listed with the username and no
  // second name.
  const infoMap = useSelector(({users}) => users.infoMap)
  // Hides the sheet before the picker opens. Otherwise the row would go on holding this message's
  // ordinal and keep the sheet mounted.
  const add = () => {
    onHidden()
    pick()
  }
  const showProfile = (username: string) => {
    onHidden()
    dispatch(createShowUserProfile({username}))
  }
  // What counts as an emoji has its name beside the button, cut to one line. Any other text stands
  // whole and selectable below its people instead. If the last reaction is taken back, the sheet
  // stays open with an empty list above the button.
  return (
    <Overlay onHidden={onHidden}>
      <Text style={styles.close} type="BodyBigLink" onClick={onHidden}>
        Close
      </Text>
      <SectionList
        alwaysBounceVertical={false}
        initialNumToRender={19}
        keyExtractor={username => username}
        renderItem={({item}) => (
          <NameWithIcon
            colorFollowing
            horizontal
            avatarSize={32}
            clickType="onClick"
            containerStyle={styles.person}
            metaOne={infoMap.get(item)?.fullname}
            username={item}
            withProfileCardPopup={false}
            onClick={() => showProfile(item)}
          />
        )}
        renderSectionFooter={({section: {reaction}}) =>
          reaction.isEmoji ? null : (
            <Text selectable style={styles.text} type="Body">
              {reaction.emoji}
            </Text>
          )
        }
        renderSectionHeader={({section: {reaction}}) => (
          <Box2 direction="horizontal" gap="tiny" style={styles.heading}>
            <ReactButton reaction={reaction} you={you} onClick={() => toggle(reaction.emoji)} />
            {reaction.isEmoji && (
              <Text lineClamp={1} style={styles.name} type="Terminal">
                {reaction.emoji}
              </Text>
            )}
          </Box2>
        )}
        sections={reactions.map(reaction => ({data: reaction.usernames, key: reaction.emoji, reaction}))}
      />
      <Box2 direction="vertical" style={[styles.foot, {marginBottom: bottom}]}>
        <Button fullWidth icon="iconfont-reacji" label="Add a reaction" mode="Secondary" onClick={add} />
      </Box2>
    </Overlay>
  )
}

const useStyles = styleSheetCreate(colors => ({
  close: {alignSelf: 'flex-start', flexShrink: 0, padding: globalMargins.small},
  foot: {padding: globalMargins.small},
  heading: {backgroundColor: colors.white, ...padding(globalMargins.tiny, globalMargins.small)},
  name: {color: colors.black_50},
  person: padding(globalMargins.xtiny, globalMargins.small),
  text: padding(globalMargins.xtiny, globalMargins.small),
}))
