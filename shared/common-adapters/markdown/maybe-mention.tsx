import {useState} from 'react'
import {createResolveMaybeMention} from '@/constants/actions/chat'
import {getTeamMentionName} from '@/constants/chat/names'
import {UIMaybeMentionStatus} from '@/constants/protocol/chat1/enums'
import {globalMargins, globalStyles, styleSheetCreate} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import {Box2} from '../box'
import {Button} from '../button'
import {FloatingMenu} from '../floating-menu'
import {InlineText} from '../inline-text'
import {Text} from '../text'
import {Mention} from './mention'
import {TeamMention} from './team-mention'

interface Props {
  allowFontScaling: boolean
  channel: string
  name: string
}

/** A name that may be a user's or a team's, as far as the service has found out. */
export const MaybeMention = ({allowFontScaling, channel, name}: Props) => {
  const key = getTeamMentionName(name, channel)
  const info = useSelector(({chat2}) => chat2.maybeMentionMap.get(key))
  switch (info?.status) {
    case UIMaybeMentionStatus.user:
      return <Mention allowFontScaling={allowFontScaling} username={name} />
    case UIMaybeMentionStatus.team:
      return <TeamMention allowFontScaling={allowFontScaling} name={name} team={info.team} text={`@${key}`} />
    case UIMaybeMentionStatus.unknown:
      return <UnknownMention allowFontScaling={allowFontScaling} channel={channel} name={name} />
    default:
      return `@${key}`
  }
}

const UnknownMention = ({allowFontScaling, channel, name}: Props) => {
  const styles = useStyles()
  const dispatch = useDispatch()
  const [showPopup, setShowPopup] = useState(false)
  const text = `@${getTeamMentionName(name, channel)}`
  return (
    <>
      <InlineText
        allowFontScaling={allowFontScaling}
        style={styles.mention}
        onPress={() => setShowPopup(true)}
      >
        {text}
      </InlineText>
      <FloatingMenu
        header={
          <Box2 fullWidth alignItems="center" direction="vertical" gap="tiny" style={styles.popup}>
            <Text type="BodySemibold">User or team?</Text>
            <Text center type="BodySmall">
              {text} could be either a user or team. You can find out with a quick request to Zarnith.
            </Text>
            <Button label="Lookup" onClick={() => dispatch(createResolveMaybeMention({channel, name}))} />
          </Box2>
        }
        items={[]}
        visible={showPopup}
        onHidden={() => setShowPopup(false)}
      />
    </>
  )
}

const useStyles = styleSheetCreate(colors => ({
  mention: {...globalStyles.fontSemibold, backgroundColor: colors.greyLight, borderRadius: 2},
  popup: {padding: globalMargins.small},
}))
