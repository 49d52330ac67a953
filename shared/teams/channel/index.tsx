import {useEffect, useState} from 'react'
import {useAttachmentSections} from '@/chat/info-panel/attachments'
import {SettingsPanel} from '@/chat/info-panel/settings'
import {Tabs} from '@/common-adapters'
import {createMetaRequestTrusted} from '@/constants/actions/chat'
import {createRememberChannelTab} from '@/constants/actions/teams'
import {keyToConversationID} from '@/constants/chat/ids'
import {getMeta} from '@/constants/chat/metas/queries'
import {getParticipantInfo} from '@/constants/chat/participants'
import {localRefreshParticipantsRpcPromise} from '@/constants/protocol/chat1'
import type {ScreenProps} from '@/constants/routes/route-table'
import {getCanPerformByID} from '@/constants/teams/permissions'
import {getTeamDetails} from '@/constants/teams/selectors'
import {useDepChangeEffect, useDispatch, useSelector} from '@/util/container'
import {useLoad} from '@/util/use-load'
import {useNavigate} from '@/util/use-navigate'
import {makeLoadingRow} from '../common/loading-row'
import {Page, pageOptions} from '../common/page'
import {makeSection, makeSingleRow, Sections} from '../common/sections'
import {SelectionPopup} from '../common/selection-popup'
import {BotRow} from '../team/bots/bot-row'
import {useLoadFeaturedBots} from '../team/bots/sections'
import {EmptyRow} from '../team/empty-row'
import {getOrderedBotsArray} from '../team/members/order'
import {makeMembersSection, useLoadBlocks} from '../team/members/sections'
import {useChannelList, useChannelParticipants} from '../use-channels'
import {useTeamDetails} from '../use-team-details'
import {ChannelHeader} from './header'
import {useChannelInfo} from './use-channel-info'

const tabs = ['members', 'attachments', 'bots', 'settings'] as const

type Params = ScreenProps<'teamChannel'>['route']['params']

const ChannelPage = ({conversationIDKey, selectedTab: initialTab, teamID}: Params) => {
  const dispatch = useDispatch()
  const team = useTeamDetails(teamID)
  const list = useChannelList(teamID)
  const {close} = useNavigate()
  const isListed = useSelector(
    ({teams}) => teams.teamMeta.has(teamID) && !!teams.channelInfo.get(teamID)?.has(conversationIDKey)
  )
  // The channel has been deleted, or the user is no longer in the team.
  useDepChangeEffect(() => {
    if (!isListed) close()
  }, [isListed])
  const {manageMembers} = useSelector(state => getCanPerformByID(state, teamID))
  const {members} = useSelector(state => getTeamDetails(state, teamID))
  const {all} = useSelector(state => getParticipantInfo(state, conversationIDKey))
  const hasMeta = useSelector(({chat2}) => chat2.metaMap.has(conversationIDKey))
  const {membershipType} = useSelector(state => getMeta(state, conversationIDKey))
  // Whoever is out of it may have lost it for good.
  useDepChangeEffect(list.reload, [membershipType])
  const isGeneral = useChannelInfo(teamID, conversationIDKey).channelname === 'general'
  const humans = useChannelParticipants(teamID, conversationIDKey).flatMap(name => members.get(name) ?? [])
  useLoadBlocks(humans)
  const remembered = useSelector(({teams}) => teams.rememberedChannelTabs.get(conversationIDKey))
  const [chosen, select] = useState(initialTab ?? remembered)
  const offered = tabs.filter(tab => tab !== 'settings' || manageMembers)
  const selectedTab = offered.find(tab => tab === chosen) ?? 'members'
  useEffect(() => {
    if (chosen) dispatch(createRememberChannelTab({conversationIDKey, tab: chosen}))
  }, [chosen, conversationIDKey, dispatch])
  useEffect(() => {
    if (!hasMeta)
      dispatch(
        createMetaRequestTrusted({conversationIDKeys: [conversationIDKey], reason: 'ensureChannelMeta'})
      )
  }, [conversationIDKey, dispatch, hasMeta])
  const bots = getOrderedBotsArray(members)
  useLoadFeaturedBots(bots, selectedTab === 'bots')
  const attachments = useAttachmentSections(conversationIDKey, selectedTab === 'attachments')
  const isPreview = !hasMeta || membershipType === 'youArePreviewing' || membershipType === 'notMember'
  // They come as a notice of the service.
  const people = useLoad(
    () => localRefreshParticipantsRpcPromise({convID: keyToConversationID(conversationIDKey)}),
    conversationIDKey
  )
  const awaited = all.length === 0 && [list, people].find(({error, loading}) => loading || error)

  const botSection = (title: string, isIn: boolean) =>
    makeSection({
      data: bots.filter(({username}) => all.includes(username) === isIn),
      key: title,
      keyOf: ({username}) => username,
      renderItem: ({index, item}) => (
        <BotRow firstItem={index === 0} teamID={teamID} username={item.username} />
      ),
      title,
    })
  const sections = {
    attachments: attachments.map(({rows, ...section}) =>
      makeSection({...section, data: rows, keyOf: row => String(row.key), renderItem: ({item}) => item})
    ),
    bots: [botSection('In this conversation:', true), botSection('In this team:', false)],
    members: awaited
      ? [makeLoadingRow({...awaited, what: 'the members'})]
      : [
          makeMembersSection('Members', humans, {
            conversationIDKey,
            isGeneral,
            teamID,
            youCanManageMembers: manageMembers,
          }),
          humans.length <= (isPreview ? 0 : 1) &&
            makeSingleRow(
              'no members',
              <EmptyRow
                conversationIDKey={conversationIDKey}
                notChannelMember={humans.length === 0}
                teamID={teamID}
                type="members"
              />
            ),
        ],
    settings: [
      makeSingleRow(
        'settings',
        <SettingsPanel conversationIDKey={conversationIDKey} isPreview={isPreview} />
      ),
    ],
  }
  return (
    <Page>
      <Sections
        stickyTitles
        header={
          <>
            <ChannelHeader conversationIDKey={conversationIDKey} teamID={teamID} />
            <Tabs selectedTab={selectedTab} tabs={offered.map(title => ({title}))} onSelect={select} />
          </>
        }
        sections={team.details ? sections[selectedTab] : [makeLoadingRow(team)]}
      />
      {selectedTab === 'members' && (
        <SelectionPopup conversationIDKey={conversationIDKey} selectedTab="channelMembers" teamID={teamID} />
      )}
    </Page>
  )
}

export const Channel = ({route: {params}}: ScreenProps<'teamChannel'>) => (
  <ChannelPage key={params.conversationIDKey} {...params} />
)
Channel.navigationOptions = pageOptions
