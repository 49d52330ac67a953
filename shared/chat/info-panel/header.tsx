import {
  Avatar,
  Box2,
  Button,
  ConnectedNameWithIcon,
  Icon,
  Markdown,
  PeopleCount,
  Text,
  usePopup2,
} from '@/common-adapters'
import type {OfConversation} from '@/constants/actions/chat/of-conversation'
import {getMeta} from '@/constants/chat'
import {getCanPerformByID} from '@/constants/teams/permissions'
import {globalMargins, globalStyles} from '@/styles'
import {useSelector} from '@/util/container'
import {useNavigate} from '@/util/use-navigate'
import {AddPeople} from './add-people'
import {JoinChannel} from './join-channel'
import {InfoPanelMenu} from './menu'
import {useHumans} from './use-humans'

const frame = {padding: globalMargins.small}

export const TeamHeader = ({conversationIDKey}: OfConversation) => {
  const {channelname, descriptionDecorated, membershipType, teamID, teamname, teamType} = useSelector(state =>
    getMeta(state, conversationIDKey)
  )
  const isAdmin = useSelector(state => getCanPerformByID(state, teamID).manageMembers)
  const {channelHumans, teamHumanCount} = useHumans(conversationIDKey)
  const isGeneralChannel = channelname === 'general'
  const {popup, toggleShowingPopup} = usePopup2(({hide}) => (
    <InfoPanelMenu conversationIDKey={conversationIDKey} teamID={teamID} onHidden={hide} />
  ))
  return (
    <Box2 direction="vertical" gap="small" style={frame}>
      <Box2 direction="horizontal" gap="tiny">
        {teamType === 'big' ? (
          <Box2 direction="vertical" gap="xtiny" style={globalStyles.flexOne}>
            <Box2 direction="horizontal" gap="tiny">
              <Text heading lineClamp={1} type="Body">
                # <Text type="BodyBold">{channelname}</Text>
              </Text>
              {!isGeneralChannel && <PeopleCount count={channelHumans.length} />}
            </Box2>
            <Box2 direction="horizontal" gap="tiny">
              <Avatar size={16} teamname={teamname} />
              <Text lineClamp={1} type="BodySmallSemibold">
                {teamname}
              </Text>
              <PeopleCount count={teamHumanCount} />
            </Box2>
          </Box2>
        ) : (
          <>
            <ConnectedNameWithIcon
              horizontal
              containerStyle={globalStyles.flexOne}
              teamname={teamname}
              title={teamname}
              onClick="profile"
            />
            <PeopleCount count={channelHumans.length} />
          </>
        )}
        <Icon
          fontSize={24}
          hint="Conversation menu"
          padding="tiny"
          type="iconfont-gear"
          onClick={toggleShowingPopup}
        />
      </Box2>
      {!!descriptionDecorated && <Markdown smallStandaloneEmoji>{descriptionDecorated}</Markdown>}
      {membershipType === 'youArePreviewing' ? (
        <JoinChannel conversationIDKey={conversationIDKey} />
      ) : (
        (isAdmin || !isGeneralChannel) && (
          <AddPeople
            conversationIDKey={conversationIDKey}
            isAdmin={isAdmin}
            isGeneralChannel={isGeneralChannel}
            teamID={teamID}
          />
        )
      )}
      {popup}
    </Box2>
  )
}

export const AdhocHeader = ({conversationIDKey}: OfConversation) => {
  const {open} = useNavigate()
  const turnIntoTeam = () => open({props: {conversationIDKey}, selected: 'chatShowNewTeamDialog'})
  return (
    <Box2 direction="vertical" gap="tiny" style={frame}>
      <Button fullWidth label="Turn into a team" onClick={turnIntoTeam} />
      <Text center type="BodyTiny">
        Add and delete members as you wish.
      </Text>
    </Box2>
  )
}
