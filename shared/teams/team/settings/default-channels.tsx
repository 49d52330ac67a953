import {Fragment, useState} from 'react'
import {Box2, Button, LoadFailed, ProgressIndicator, SaveError, Text} from '@/common-adapters'
import type {OfTeam} from '@/constants/actions/teams/of-team'
import {localSetDefaultTeamChannelsLocalRpcPromise} from '@/constants/protocol/chat1'
import {getRole} from '@/constants/teams/permissions'
import {isAdminOrOwner} from '@/constants/teams/roles'
import {useSelector} from '@/util/container'
import {useSetting} from '@/util/use-setting'
import type {ChannelNameID} from '../../common/channel-popup'
import {ChannelsWidget} from '../../common/channels-widget'
import {useDefaultChannels} from '../../use-default-channels'

type Channels = ReadonlyArray<ChannelNameID>

const Sentence = ({channels}: {channels: Channels}) => (
  <Text type="BodySmall">
    {'New members will be added to '}
    {channels.map(({channelname}, index) => (
      <Fragment key={channelname}>
        {index > 0 && channels.length > 2 && ','}
        {index > 0 && (index === channels.length - 1 ? ' and ' : ' ')}
        <Text type="BodySmallSemibold">{`#${channelname}`}</Text>
      </Fragment>
    ))}
    .
  </Text>
)

const Heading = ({isBusy}: {isBusy: boolean}) => (
  <Box2 direction="horizontal" gap="tiny" style={{height: 24}}>
    <Text heading type="BodySmallSemibold">
      Default join channels
    </Text>
    {isBusy && <ProgressIndicator />}
  </Box2>
)

interface EditorProps extends OfTeam {
  load: Parameters<typeof useSetting>[2]
  stored: Channels
}

const Editor = ({load, stored, teamID}: EditorProps) => {
  const [lastChoice, setLastChoice] = useState(stored)
  const save = (channels: Channels) => {
    const convs = channels.flatMap(({channelname, conversationIDKey}) =>
      channelname === 'general' ? [] : [conversationIDKey]
    )
    return localSetDefaultTeamChannelsLocalRpcPromise({convs, teamID})
  }
  const {error, saving, set, value} = useSetting(stored, save, load)
  const choose = (channels: Channels) => {
    setLastChoice(channels)
    set(channels)
  }
  return (
    <>
      <Heading isBusy={saving} />
      <Text type="BodySmall">Define which channels new members will be added to.</Text>
      <ChannelsWidget
        disableGeneral
        channels={value}
        teamID={teamID}
        onAddChannel={added => choose([...value, ...added])}
        onRemoveChannel={removed => choose(value.filter(channel => channel !== removed))}
      />
      <SaveError error={error} />
      {error && <Button small label="Retry" mode="Secondary" onClick={() => set(lastChoice)} />}
    </>
  )
}

export const DefaultChannels = ({teamID}: OfTeam) => {
  const {defaultChannels, defaultChannelsWaiting, error, reloadDefaultChannels} = useDefaultChannels(teamID)
  const canEdit = useSelector(state => isAdminOrOwner(getRole(state, teamID)))
  return (
    <Box2 direction="vertical" gap="tiny">
      {defaultChannels && canEdit ? (
        <Editor
          load={{error, loading: defaultChannelsWaiting, reload: reloadDefaultChannels}}
          stored={defaultChannels}
          teamID={teamID}
        />
      ) : (
        <>
          <Heading isBusy={defaultChannelsWaiting} />
          {defaultChannels && <Sentence channels={defaultChannels} />}
        </>
      )}
      {error && (
        <LoadFailed flush error={error} what="the default channels" onRetry={reloadDefaultChannels} />
      )}
    </Box2>
  )
}
