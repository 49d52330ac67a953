/*
 * Draws a name by the status that the store's maybeMentionMap holds for it: as a user, as a team,
 * as a name that can be looked up, or as plain text. A press on the third kind opens a menu whose
 * header is Lookup, and its button sends the request to resolve the name. The answer comes back
 * through the store and not through the popup: MaybeMention selects the new entry and draws
 * another component, which takes the popup away.
 */
import {useState} from 'react'
import {createResolveMaybeMention} from '@/constants/actions/chat'
import {getTeamMentionName} from '@/constants/chat/names'
import {UIMaybeMentionStatus} from '@/constants/protocol/chat1/enums'
import {globalMargins, globalStyles, styleSheetCreate} from '@/styles'
import {useSelector} from '@/util/container'
import {useDialogCall} from '@/util/use-dialog-call'
import {Button} from '../buttons/button'
import {FloatingMenu} from '../floating-menu'
import {Box2} from '../layout/box'
import {ErrorLine} from '../notices/error-text'
import {AsWritten} from '../text/as-written'
import {InlineText} from '../text/inline-text'
import {Text} from '../text/text'
import {Mention} from './mention'
import {TeamMention} from './team-mention'

interface Props {
  allowFontScaling: boolean
  channel: string
  name: string
}

/** A name that may be a user's or a team's, as far as the service has found out. */
export const MaybeMention = ({allowFontScaling, channel, name}: Props) => {
  // The answers are filed under this string, and it is also what the reader sees after the @. With
  // an empty channel it is the bare name, such as nightwalkers.
  const key = getTeamMentionName(name, channel)
  const info = useSelector(({chat2}) => chat2.maybeMentionMap.get(key))
  // Keyed, as an open card must not turn to another name.
  switch (info?.status) {
    // No key is needed here, as Mention puts one on its own card.
    case UIMaybeMentionStatus.user:
      return <Mention allowFontScaling={allowFontScaling} username={name} />
    case UIMaybeMentionStatus.team:
      return (
        <TeamMention
          key={key}
          allowFontScaling={allowFontScaling}
          name={name}
          team={info.team}
          text={`@${key}`}
        />
      )
    // The service has answered, but could not tell which it is, so the reader may ask.
    case UIMaybeMentionStatus.unknown:
      return <UnknownMention key={key} allowFontScaling={allowFontScaling} channel={channel} name={name} />
    // Without an entry, or with a status not named above, there is nothing to open, so the name
    // takes no press.
    default:
      return <AsWritten>{`@${key}`}</AsWritten>
  }
}

const UnknownMention = ({allowFontScaling, channel, name}: Props) => {
  const styles = useStyles()
  const [showPopup, setShowPopup] = useState(false)
  // Both the menu and the call in its header end with this, so the popup has one way to close.
  const hide = () => setShowPopup(false)
  return (
    <>
      <InlineText
        allowFontScaling={allowFontScaling}
        style={styles.mention}
        onPress={() => setShowPopup(true)}
      >
        <AsWritten>{`@${getTeamMentionName(name, channel)}`}</AsWritten>
      </InlineText>
      <FloatingMenu
        header={<Lookup channel={channel} name={name} onHidden={hide} />}
        items={[]}
        visible={showPopup}
        onHidden={hide}
      />
    </>
  )
}

/**
 * The hook supplies all that the popup shows of the request: waiting for the button and error for
 * the line below it. What was found out is not among them, as it goes to the store.
 */
const Lookup = ({channel, name, onHidden}: Pick<Props, 'channel' | 'name'> & {onHidden: () => void}) => {
  const styles = useStyles()
  const {error, submit, waiting} = useDialogCall(() => createResolveMaybeMention({channel, name}), onHidden)
  return (
    <Box2 fullWidth alignItems="center" direction="vertical" gap="tiny" style={styles.popup}>
      <Text type="BodySemibold">User or team?</Text>
      <Text center type="BodySmall">
        @{getTeamMentionName(name, channel)} could be either a user or team. You can find out with a quick
        request to Zarnith.
      </Text>
      <Button label="Lookup" waiting={waiting} onClick={() => submit()} />
      <ErrorLine center error={error} />
    </Box2>
  )
}

const useStyles = styleSheetCreate(colors => ({
  mention: {...globalStyles.fontSemibold, backgroundColor: colors.greyLight, borderRadius: 2},
  popup: {padding: globalMargins.small},
}))
