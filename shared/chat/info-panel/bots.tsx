import type {ComponentProps, ReactElement} from 'react'
import {Box2, Button, LoadFailed, ProgressIndicator, Text, WaitingButton} from '@/common-adapters'
import {
  createEditBotSettings,
  createLoadNextBotPage,
  createRefreshBotSettings,
} from '@/constants/actions/chat'
import type {OfConversation} from '@/constants/actions/chat/of-conversation'
import {botPageSize, getFeaturedSorted} from '@/constants/bots'
import {getBotsAndParticipants, getMeta, getParticipantInfo, waitingKeyBotAdd} from '@/constants/chat'
import {failedTo} from '@/constants/chat/failed-to'
import {getMembers} from '@/constants/teams/members'
import {globalMargins, padding} from '@/styles'
import {carryOut} from '@/util/carry-out'
import {useDispatch, useSelector} from '@/util/container'
import {dispatchAll} from '@/util/listener'
import {useLoad} from '@/util/use-load'
import {useLoadAction} from '@/util/use-load-action'
import {useNavigate} from '@/util/use-navigate'
import {Bot} from '../bots/bot-row'
import {useMayManageBots} from '../bots/use-bot-conversation'
import {TabList, type TabProps} from './tab-list'

type BotProps = ComponentProps<typeof Bot>

export const BotTab = ({conversationIDKey, ...frame}: TabProps) => {
  const dispatch = useDispatch()
  const {open} = useNavigate()
  const {botAliases, teamID, teamType} = useSelector(state => getMeta(state, conversationIDKey))
  const {bots} = useSelector(state => getBotsAndParticipants(state, conversationIDKey))
  const {all} = useSelector(state => getParticipantInfo(state, conversationIDKey))
  const members = useSelector(state => getMembers(state, teamID))
  const directory = useSelector(({chat2}) => chat2.featuredBotsMap)
  const hasAllPages = useSelector(({chat2}) => chat2.featuredBotsLoaded)
  const infoMap = useSelector(({users}) => users.infoMap)
  const mayManage = useMayManageBots(conversationIDKey)

  const featured = getFeaturedSorted(directory).filter(
    ({botUsername}) => !bots.includes(botUsername) && !members.has(botUsername)
  )
  const page = useLoad(() => carryOut(dispatch, () => createLoadNextBotPage({pageSize: botPageSize})), '', {
    onlyOnRequest: hasAllPages || featured.length > 0,
  })

  const showBot = (botUsername: string) =>
    open({props: {botUsername, conversationIDKey}, selected: 'chatInstallBot'})
  const search = () => open({props: {conversationIDKey}, selected: 'chatSearchBots'})
  const recordOf = (botUsername: string) => {
    const {bio = '', fullname = ''} = infoMap.get(botUsername) ?? {}
    return (
      directory.get(botUsername) ?? {
        botAlias: botAliases[botUsername] ?? fullname,
        botUsername,
        description: bio,
      }
    )
  }
  const group = (
    title: string,
    names: ReadonlyArray<string>,
    manageable?: (key: string, row: BotProps) => ReactElement
  ) =>
    names.length === 0
      ? []
      : [
          <Text key={title} style={heading} type="Header">
            {title}
          </Text>,
          ...names.map((name, index) => {
            const key = `bot ${name}`
            const row = {bot: recordOf(name), firstItem: index === 0, onClick: showBot}
            return mayManage && manageable ? manageable(key, row) : <Bot key={key} {...row} />
          }),
        ]
  const isHere = (username: string) => teamType !== 'big' || all.includes(username)
  const end = () => {
    if (page.loading) return <ProgressIndicator type="Large" />
    if (page.error)
      return <LoadFailed flush error={page.error} what="the featured bots" onRetry={page.reload} />
    return (
      !hasAllPages && <Button fullWidth label="Load more" mode="Secondary" onClick={() => page.reload()} />
    )
  }
  const rows = [
    <Box2 key="add" direction="vertical" style={padding(globalMargins.small, globalMargins.small, 0)}>
      {mayManage && <Button fullWidth label="Add a bot" mode="Secondary" onClick={search} />}
    </Box2>,
    ...group('In this conversation', bots.filter(isHere)),
    ...group(
      'Installed in this team',
      bots.filter(name => !isHere(name)),
      (key, row) => <BotToAdd key={key} {...row} conversationIDKey={conversationIDKey} />
    ),
    ...group(
      'Featured',
      featured.map(({botUsername}) => botUsername),
      (key, row) => (
        <Bot
          key={key}
          {...row}
          action={
            <Button {...addButton} hint="Add to this team" onClick={() => showBot(row.bot.botUsername)} />
          }
        />
      )
    ),
    <Box2 key="end" direction="vertical" style={{padding: globalMargins.small}}>
      {end()}
    </Box2>,
  ]
  return <TabList {...frame} rows={rows} />
}

const heading = padding(globalMargins.small, globalMargins.small, globalMargins.tiny)
const addButton = {icon: 'iconfont-new', mode: 'Secondary', small: true, type: 'Dim'} as const

/** Only a bot that is limited to other channels can be added: without a list it has them all, and a list would cut it down. */
const BotToAdd = ({conversationIDKey, ...row}: OfConversation & BotProps) => {
  const dispatch = useDispatch()
  const username = row.bot.botUsername
  const {error, hasLoaded, reload} = useLoadAction(
    createRefreshBotSettings({conversationIDKey, username}),
    conversationIDKey
  )
  const settings = useSelector(({chat2}) => chat2.botSettings.get(conversationIDKey)?.get(username))
  const addToChannel = () => {
    if (!hasLoaded || !settings?.convs?.length || settings.convs.includes(conversationIDKey)) return null
    const {cmds, convs, mentions} = settings
    const wider = {allowCommands: cmds, allowMentions: mentions, convs: [conversationIDKey, ...convs]}
    const add = () =>
      carryOut(dispatch, () => createEditBotSettings({...wider, conversationIDKey, username})).catch(
        (problem: unknown) => dispatchAll(dispatch, failedTo(conversationIDKey, 'add the bot', problem))
      )
    return (
      <WaitingButton {...addButton} hint="Add to this channel" waitingKey={waitingKeyBotAdd} onClick={add} />
    )
  }
  return (
    <>
      <Bot {...row} action={addToChannel()} />
      {error && <LoadFailed error={error} what="this bot's settings" onRetry={reload} />}
    </>
  )
}
