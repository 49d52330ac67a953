import {useState} from 'react'
import {TeamInfo, Text} from '@/common-adapters'
import type {InboxSearchOpenTeamHit} from '@/constants/chat/search'
import {ConversationRow} from '../row/conversation-row'
import {TeamAvatar} from '../row/small-team/avatars'

/** A team that anybody may join. A press shows its card. */
export const OpenTeamRow = ({memberCount, ...team}: InboxSearchOpenTeamHit) => {
  const [showsCard, setShowsCard] = useState(false)
  return (
    <>
      <ConversationRow avatar={<TeamAvatar teamname={team.name} />} onClick={() => setShowsCard(true)}>
        <Text lineClamp={1} type="BodySemibold">
          {team.name}
        </Text>
        <Text lineClamp={1} type="BodySmall">
          {team.description}
        </Text>
      </ConversationRow>
      <TeamInfo
        {...team}
        isOpen
        membersCount={memberCount}
        visible={showsCard}
        onHidden={() => setShowsCard(false)}
      />
    </>
  )
}
