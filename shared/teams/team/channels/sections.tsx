/*
 * Builds the channels tab of a team. A team that is not big gets a single explanatory row, and a
 * big one gets its list of channels, or a loading row until the list is there. Below the list
 * comes either a hint for teams with few channels or a general note.
 */
import {Box, InfoNote, Text} from '@/common-adapters'
import type {TeamID} from '@/constants/teams/ids'
import {getCanPerformByID} from '@/constants/teams/permissions'
import {isBigTeam} from '@/constants/teams/selectors'
import {globalMargins} from '@/styles'
import {useSelector} from '@/util/container'
import {useNavigate} from '@/util/use-navigate'
import {ButtonRow} from '../../common/button-row'
import {makeLoadingRow} from '../../common/loading-row'
import {makeSection, makeSingleRow} from '../../common/sections'
import {useChannelList} from '../../use-channels'
import {EmptyRow} from '../empty-row'
import {ChannelRow} from './channel-row'

/**
 * The limit itself no longer counts as few: with 4 channels the hint appears, with 5 the note
 * does. The hint also requires the right to create channels.
 */
const fewChannels = 5

/**
 * Depends on no props or state, so one element is made at load and reused by every render.
 */
const footer = (
  <Box style={{padding: globalMargins.medium}}>
    <InfoNote>
      <Text center type="BodySmall">
        Channels can be joined by anyone, unlike subteams. Anyone except readers can create channels.
      </Text>
    </InfoNote>
  </Box>
)

export const useChannelsSections = (teamID: TeamID, isShown: boolean) => {
  const {open} = useNavigate()
  const isBig = useSelector(state => isBigTeam(state, teamID))
  const {createChannel} = useSelector(state => getCanPerformByID(state, teamID))
  // All hooks have to run before the early returns below, or their order would change between
  // renders. The second argument therefore holds the load back for a hidden tab and for a team
  // that is not big.
  const {channels, error, reload} = useChannelList(teamID, isShown && isBig)
  if (!isBig) return [makeSingleRow('no channels', <EmptyRow teamID={teamID} type="channelsEmpty" />)]
  // Covers both waiting and failure: the row receives the error and a way to try again.
  if (!channels) return [makeLoadingRow({error, reload, what: 'the channels'})]
  const create = () => open({props: {navToChatOnSuccess: false, teamID}, selected: 'chatCreateChannel'})
  return [
    createChannel && makeSingleRow('add channel', <ButtonRow label="Create channel" onClick={create} />),
    makeSection({
      data: channels,
      key: 'channels',
      // The id serves as key, so a renamed channel keeps its row.
      keyOf: ({conversationIDKey}) => conversationIDKey,
      renderItem: ({item}) => <ChannelRow channel={item} teamID={teamID} />,
    }),
    makeSingleRow(
      'about channels',
      createChannel && channels.length < fewChannels ? (
        <EmptyRow teamID={teamID} type="channelsFew" />
      ) : (
        footer
      )
    ),
  ]
}
