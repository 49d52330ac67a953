import {useState} from 'react'
import {Button, LoadFailed, Markdown, ProgressIndicator, Text} from '@/common-adapters'
import {createAddBotMember, createEditBotSettings} from '@/constants/actions/chat'
import {getConversationName, getMeta} from '@/constants/chat'
import type {ScreenProps} from '@/constants/routes/route-table'
import {isBot} from '@/constants/teams/roles'
import {docsHost} from '@/constants/web-links'
import {useAllChannelMetas} from '@/teams/use-channels'
import {useSelector} from '@/util/container'
import {noteNewPage} from '@/util/second-tap'
import {useDialogCall} from '@/util/use-dialog-call'
import {useNavigate} from '@/util/use-navigate'
import {SentTo} from '../../sent-to'
import {useBotConversationIDKey, useMayManageBots} from '../use-bot-conversation'
import {ChannelPicker} from './channel-picker'
import {Frame, Pending} from './frame'
import {PermsList} from './perms-list'
import {type BotForm, Review, TypeChoice} from './review'
import {type BotInConversation, useBotCommands, useBotRole, useBotSettings} from './use-bot'

/** One bot in one conversation: what it reads, and the way to install, limit or remove it. */
export const InstallBot = ({route: {params}}: ScreenProps<'chatInstallBot'>) => {
  const {conversationIDKey, ...finding} = useBotConversationIDKey(params.conversationIDKey, params.teamID)
  return conversationIDKey ? (
    <InstallBotPopup
      key={`${conversationIDKey} ${params.botUsername}`}
      conversationIDKey={conversationIDKey}
      username={params.botUsername}
    />
  ) : (
    <Frame username={params.botUsername}>
      <Pending {...finding} what="the conversation" />
    </Frame>
  )
}

const InstallBotPopup = (bot: BotInConversation) => {
  const {conversationIDKey, username} = bot
  const {open} = useNavigate()
  const {teamID, teamname} = useSelector(state => getMeta(state, conversationIDKey))
  // A team's channels share its bots.
  const place = useSelector(state => teamname || getConversationName(state, conversationIDKey))
  const about = useSelector(({chat2}) => chat2.featuredBotsMap.get(username)?.extendedDescription)
  const mayManage = useMayManageBots(conversationIDKey)
  const {role, ...roleLoad} = useBotRole(bot)
  const {settings, ...settingsLoad} = useBotSettings(bot, role === 'restrictedbot')
  const commands = useBotCommands(bot)
  const {
    channelMetas,
    error: channelsError,
    loadingChannels,
    reloadChannels,
  } = useAllChannelMetas(teamID, !teamname)

  const [step, setStep] = useState<'channels' | 'overview' | 'review'>('overview')
  const review = () => {
    // Its "Install" stands where the button that leads here did.
    noteNewPage()
    setStep('review')
  }
  const [form, setForm] = useState<BotForm>({
    allowCommands: true,
    allowMentions: true,
    convs: [],
    restricted: true,
  })
  const change = (changed: Partial<BotForm>) => setForm({...form, ...changed})
  // The listeners close the bot's screens.
  const {error, submit, waiting} = useDialogCall(
    () => (role ? createEditBotSettings({...form, ...bot}) : createAddBotMember({...form, ...bot})),
    () => {}
  )

  if (role === undefined)
    return (
      <Frame username={username}>
        <Pending {...roleLoad} what="the bot" />
      </Frame>
    )
  const channelsFailed = channelsError && (
    <LoadFailed error={channelsError} what="the channels" onRetry={reloadChannels} />
  )
  if (step === 'channels')
    return (
      <ChannelPicker
        channelMetas={channelMetas}
        installInConvs={form.convs}
        loadState={loadingChannels ? <ProgressIndicator /> : channelsFailed}
        teamName={teamname}
        onBack={review}
        onDone={convs => {
          change({convs})
          review()
        }}
      />
    )
  if (step === 'review')
    return (
      <Frame
        buttons={
          <>
            {!role && <SentTo name={place} />}
            <Button fullWidth label={role ? 'Save' : 'Install'} waiting={waiting} onClick={() => submit()} />
          </>
        }
        hasFailed={!!error}
        isLocked={waiting}
        username={username}
        onBack={() => setStep('overview')}
      >
        <Review
          channels={channelMetas}
          commands={commands}
          form={form}
          teamname={teamname}
          username={username}
          onChange={change}
          onPickChannels={() => setStep('channels')}
        />
      </Frame>
    )

  const description = !!about && <Markdown smallStandaloneEmoji>{about}</Markdown>
  if (!role)
    return (
      <Frame
        buttons={
          <>
            {mayManage ? (
              <TypeChoice form={form} onChange={change} />
            ) : (
              <Text center type="BodySmall">
                Ask an admin or owner to install this bot
              </Text>
            )}
            <Button fullWidth disabled={!mayManage} label="Review" onClick={review} />
          </>
        }
        leaveText={mayManage ? 'Cancel' : 'Close'}
        username={username}
      >
        {description}
        <Text type="BodySmall">
          <Text type="BodySmallPrimaryLink" onClickURL={`https://${docsHost}/chat/restricted-bots`}>
            Learn more
          </Text>{' '}
          about bots in Zarnith.
        </Text>
      </Frame>
    )

  // The form's own values allow everything, so it opens only with those of the bot.
  const edit =
    settings &&
    (() => {
      setForm({
        allowCommands: settings.cmds,
        allowMentions: settings.mentions,
        convs: settings.convs ?? [],
        restricted: true,
      })
      review()
    })
  const uninstall = () =>
    open({props: {botUsername: username, conversationIDKey}, selected: 'chatConfirmRemoveBot'})
  const isRestricted = role === 'restrictedbot'
  const buttons = mayManage && isBot(role) && (
    <>
      {isRestricted && (
        <Button fullWidth disabled={!edit} label="Edit settings" mode="Secondary" onClick={edit} />
      )}
      <Button fullWidth label="Uninstall" mode="Secondary" type="Danger" onClick={uninstall} />
    </>
  )
  return (
    <Frame buttons={buttons} leaveText="Close" username={username}>
      {description}
      {isRestricted && (
        <>
          <Text heading type="BodySemibold">
            This bot can currently read:
          </Text>
          {settings ? (
            <PermsList channels={channelMetas} commands={commands} settings={settings} username={username} />
          ) : (
            <Pending {...settingsLoad} what="its settings" />
          )}
          {channelsFailed}
        </>
      )}
    </Frame>
  )
}
