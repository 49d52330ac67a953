/*
 * Shows the channels that new members are put in, as an editor for admins and owners and as a
 * sentence for everyone else. DefaultChannels loads the list and passes its loading state and
 * reload function to Editor. Editor doesn't hold an edited list but a series of changes, which it
 * lays over the stored list for display and over a freshly read one when saving.
 */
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
import {readDefaultChannels, useDefaultChannels} from '../../use-default-channels'

type Channels = ReadonlyArray<ChannelNameID>
type Changes = ReadonlyArray<{channel: ChannelNameID; isIn: boolean}>

/**
 * One array for all renders, so that the stored value handed to useSetting stays the same object.
 */
const noChanges: Changes = []

/**
 * Applies the changes in order, so the last one for a channel wins. With general and a stored,
 * removing a and adding b gives general and b.
 */
const change = (channels: Channels, changes: Changes) =>
  changes.reduce((list, {channel, isIn}) => {
    // Taking the channel out first keeps it from being listed twice when it is added again; it
    // moves to the end instead.
    const others = list.filter(({conversationIDKey}) => conversationIDKey !== channel.conversationIDKey)
    return isIn ? [...others, channel] : others
  }, channels)

/**
 * One channel gives "#a", two give "#a and #b", and three give "#a, #b, and #c", as commas come
 * only with more than two.
 */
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
  // Kept apart from the value in useSetting so that Retry can hand over the same changes after a
  // failed save.
  const [lastChoice, setLastChoice] = useState(noChanges)
  const save = async (changes: Changes) => {
    // The list is saved whole, and somebody else may have changed it since it was loaded.
    const channels = change(await readDefaultChannels(teamID), changes)
    // general is dropped by name, since readDefaultChannels puts it in with a key that is no real
    // conversation.
    const convs = channels.flatMap(({channelname, conversationIDKey}) =>
      channelname === 'general' ? [] : [conversationIDKey]
    )
    await localSetDefaultTeamChannelsLocalRpcPromise({convs, teamID})
  }
  const {error, saving, set, value} = useSetting(noChanges, save, load)
  const choose = (channels: Channels, isIn: boolean) => {
    // New changes are added to those already in value, so a second choice doesn't discard the
    // first.
    const changes = [...value, ...channels.map(channel => ({channel, isIn}))]
    setLastChoice(changes)
    set(changes)
  }
  return (
    <>
      <Heading isBusy={saving} />
      <Text type="BodySmall">Define which channels new members will be added to.</Text>
      <ChannelsWidget
        disableGeneral
        channels={change(stored, value)}
        teamID={teamID}
        onAddChannel={added => choose(added, true)}
        onRemoveChannel={removed => choose([removed], false)}
      />
      <SaveError error={error} />
      {error && <Button small label="Retry" mode="Secondary" onClick={() => set(lastChoice)} />}
    </>
  )
}

export const DefaultChannels = ({teamID}: OfTeam) => {
  // defaultChannels is undefined until a load succeeds. Until then only the heading is drawn, with
  // its spinner while loading, and a failure adds the row for trying again.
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
