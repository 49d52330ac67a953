import {useState} from 'react'
import {createPreviewConversation} from '@/constants/actions/chat'
import type {UITeamMention} from '@/constants/protocol/calls/chat-records'
import {globalStyles, styleSheetCreate} from '@/styles'
import {useDispatch} from '@/util/container'
import {TeamInfo} from '../people/team-info'
import {AsWritten} from '../text/as-written'
import {InlineText} from '../text/inline-text'

interface Props {
  allowFontScaling: boolean
  name: string
  team: UITeamMention
  text: string
}

/** A team's name in a text. It leads to the conversation where it names one, else it tells what the team is. */
export const TeamMention = ({allowFontScaling, name, team, text}: Props) => {
  const styles = useStyles()
  const dispatch = useDispatch()
  const [showPopup, setShowPopup] = useState(false)
  const {convID} = team
  const openChat =
    convID && (() => dispatch(createPreviewConversation({conversationIDKey: convID, reason: 'teamMention'})))
  return (
    <>
      <InlineText
        allowFontScaling={allowFontScaling}
        style={styles.mention}
        onPress={openChat || (() => setShowPopup(true))}
      >
        <AsWritten>{text}</AsWritten>
      </InlineText>
      <TeamInfo
        description={team.description ?? ''}
        isOpen={team.open}
        membersCount={team.numMembers ?? 0}
        name={name}
        publicAdmins={team.publicAdmins ?? []}
        visible={showPopup}
        onHidden={() => setShowPopup(false)}
      />
    </>
  )
}

const useStyles = styleSheetCreate(colors => ({
  mention: {
    ...globalStyles.fontBold,
    backgroundColor: colors.blue,
    borderRadius: 2,
    color: colors.whiteOrWhite,
  },
}))
