import {Box2, ClickableBox, Icon, Text, usePopup2} from '@/common-adapters'
import type {OfTeam} from '@/constants/actions/teams/of-team'
import {borderRadius, globalMargins, globalStyles, styleSheetCreate} from '@/styles'
import {type ChannelNameID, ChannelPopup} from './channel-popup'

interface Props extends OfTeam {
  channels: ReadonlyArray<ChannelNameID>
  /** Shown as taken, beside the chosen ones. */
  disabledChannels?: ReadonlyArray<ChannelNameID>
  disableGeneral?: boolean
  onAddChannel: (channels: ReadonlyArray<ChannelNameID>) => void
  onRemoveChannel: (channel: ChannelNameID) => void
}

/** A choice of a team's channels, which its owner keeps. */
export const ChannelsWidget = ({
  channels,
  disabledChannels = [],
  disableGeneral,
  onAddChannel,
  onRemoveChannel,
  teamID,
}: Props) => {
  const styles = useStyles()
  const {popup, toggleShowingPopup} = usePopup2(({hide}) => (
    <ChannelPopup
      disabledChannels={[...channels, ...disabledChannels]}
      hideGeneral={disableGeneral}
      teamID={teamID}
      onCancel={hide}
      onComplete={picked => {
        hide()
        onAddChannel(picked)
      }}
    />
  ))
  return (
    <Box2 fullWidth direction="vertical" gap="tiny" style={styles.box}>
      <ClickableBox aria-label="Add channels" role="button" style={styles.add} onClick={toggleShowingPopup}>
        <Icon sizeType="Small" type="iconfont-search" />
        <Text type="BodySmallSemibold">Add channels</Text>
      </ClickableBox>
      {channels.length > 0 && (
        <Box2 direction="horizontal" gap="xtiny" style={globalStyles.flexWrap}>
          {channels.map(channel => (
            <Box2 key={channel.channelname} direction="horizontal" style={styles.pill}>
              <Text type="Body">{`#${channel.channelname}`}</Text>
              {channel.channelname !== 'general' && (
                <Icon
                  hint={`Remove #${channel.channelname}`}
                  padding="xtiny"
                  type="iconfont-remove"
                  onClick={() => onRemoveChannel(channel)}
                />
              )}
            </Box2>
          ))}
        </Box2>
      )}
      {popup}
    </Box2>
  )
}

const useStyles = styleSheetCreate(colors => ({
  add: {
    ...globalStyles.flexBoxCenter,
    backgroundColor: colors.black_10,
    borderRadius,
    flexDirection: 'row',
    gap: globalMargins.xtiny,
    height: 36,
  },
  box: {backgroundColor: colors.blueGrey, borderRadius, padding: globalMargins.tiny},
  pill: {backgroundColor: colors.white, borderRadius, minHeight: 36, paddingHorizontal: globalMargins.tiny},
}))
