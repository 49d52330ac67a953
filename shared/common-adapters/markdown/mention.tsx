/*
 * Draws @ and a name in a colour that tells how the reader stands to it: highlighted for the
 * reader and for everybody, otherwise by whether the reader follows that user. A press opens the
 * profile, and a long press opens the card of WithProfileCardPopup, which hands its handler to
 * draw. Names that mean everybody have neither, so they are drawn without the wrapper.
 */
import {createShowUserProfile} from '@/constants/actions/profile'
import {isSpecialMention} from '@/constants/chat/names'
import {globalStyles, styleSheetCreate} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import {WithProfileCardPopup} from '../people/profile-card/with-popup'
import {AsWritten} from '../text/as-written'
import {InlineText} from '../text/inline-text'

interface Props {
  allowFontScaling: boolean
  username: string
}

/** Somebody's name in a text, or "here" and the like for everybody. */
export const Mention = ({allowFontScaling, username}: Props) => {
  const styles = useStyles()
  const dispatch = useDispatch()
  const name = username.toLowerCase()
  const isEverybody = isSpecialMention(name)
  // The selector gives a plain string, so a change in whom the reader follows draws this name
  // again only if its own colour changes. The result is also the name of a style below.
  const theme = useSelector(({config}) => {
    if (isEverybody || name === config.username) return 'highlight'
    return config.following.has(name) ? 'follow' : 'nonFollow'
  })
  // Passed to the wrapper as a function, not as an element, so that the wrapper can supply the
  // long press.
  const draw = (onLongPress?: () => void) => (
    <InlineText
      allowFontScaling={allowFontScaling}
      style={[globalStyles.fontBold, styles[theme]]}
      onLongPress={onLongPress}
      onPress={isEverybody ? undefined : () => dispatch(createShowUserProfile({username}))}
    >
      <AsWritten>{`@${username}`}</AsWritten>
    </InlineText>
  )
  // The hooks must all stay above this return, or their number would differ between names.
  if (isEverybody) return draw()
  // An edited text, or another one in its row, must not turn an open card to another name.
  return (
    <WithProfileCardPopup key={name} username={username}>
      {draw}
    </WithProfileCardPopup>
  )
}

const useStyles = styleSheetCreate(colors => ({
  follow: {backgroundColor: colors.greenLighterOrGreen, borderRadius: 2, color: colors.greenDarkOrBlack},
  highlight: {backgroundColor: colors.yellowOrYellowAlt, borderRadius: 2, color: colors.black},
  nonFollow: {backgroundColor: colors.blueLighter2, borderRadius: 2, color: colors.blueDarkOrBlueLight},
}))
