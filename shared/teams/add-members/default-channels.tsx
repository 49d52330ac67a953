import {Box2, Text} from '@/common-adapters'
import {createAddMembersWizardSetDefaultChannels} from '@/constants/actions/teams'
import {useDispatch} from '@/util/container'
import {listInWords, pluralize} from '@/util/words'
import type {ChannelNameID} from '../common/channel-popup'
import {ChannelsWidget} from '../common/channels-widget'
import {LoadingRow} from '../common/loading-row'
import {useDefaultChannels} from '../use-default-channels'
import {useAddMembersWizard} from './use-wizard'

export const DefaultChannels = ({onlyUsers}: {onlyUsers: boolean}) => {
  const dispatch = useDispatch()
  const {addToChannels, teamID} = useAddMembersWizard()
  const {defaultChannels, error, reloadDefaultChannels} = useDefaultChannels(teamID)
  if (!defaultChannels) return <LoadingRow error={error} reload={reloadDefaultChannels} what="the channels" />
  const names = defaultChannels.map(({channelname}) => `#${channelname}`)

  const add = (toAdd: ReadonlyArray<ChannelNameID>) =>
    dispatch(createAddMembersWizardSetDefaultChannels({toAdd: [...toAdd]}))
  return (
    <Box2 fullWidth direction="vertical" gap="xtiny">
      <Text type="BodySmallSemibold">Join channels</Text>
      <Text type="BodySmall">{`${onlyUsers ? 'Your invitees' : 'Invitees that are Zarnith users'} will be added to ${names.length} ${pluralize('channel', names.length)}.`}</Text>
      <Text type="BodySmallSemibold">
        {`${listInWords(names)}. `}
        {!addToChannels && (
          <Text type="BodySmallPrimaryLink" onClick={() => add([])}>
            Add channels
          </Text>
        )}
      </Text>
      {addToChannels && (
        <ChannelsWidget
          disableGeneral
          channels={addToChannels}
          disabledChannels={defaultChannels}
          teamID={teamID}
          onAddChannel={add}
          onRemoveChannel={toRemove => dispatch(createAddMembersWizardSetDefaultChannels({toRemove}))}
        />
      )}
    </Box2>
  )
}
