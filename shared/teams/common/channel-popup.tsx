import {useState} from 'react'
import {
  CancelLink,
  CheckCircle,
  ClickableBox,
  HeaderLink,
  List,
  type ListRow,
  LoadFailed,
  MobilePopup,
  ModalHeader,
  SearchFilter,
  Text,
} from '@/common-adapters'
import type {OfTeam} from '@/constants/actions/teams/of-team'
import type {TeamChannelInfo} from '@/constants/teams/state'
import {globalMargins, globalStyles, styleSheetCreate} from '@/styles'
import {matches, pluralize} from '@/util/words'
import {useAllChannelMetas} from '../use-channels'

export type ChannelNameID = Pick<TeamChannelInfo, 'channelname' | 'conversationIDKey'>

interface Props extends OfTeam {
  /** Taken already. */
  disabledChannels: ReadonlyArray<ChannelNameID>
  hideGeneral?: boolean
  onCancel: () => void
  onComplete: (picked: ReadonlyArray<ChannelNameID>) => void
}

const sameAs = (channel: ChannelNameID) => (other: ChannelNameID) =>
  other.conversationIDKey === channel.conversationIDKey

export const ChannelPopup = ({disabledChannels, hideGeneral, onCancel, onComplete, teamID}: Props) => {
  const styles = useStyles()
  const {channelMetas, error, loadingChannels, reloadChannels} = useAllChannelMetas(teamID)
  const [filter, setFilter] = useState('')
  const [picked, setPicked] = useState<ReadonlyArray<ChannelNameID>>([])
  const channels = [...channelMetas.values()]
    .filter(({channelname}) => !(hideGeneral && channelname === 'general') && matches(filter, channelname))
    .map(({channelname, conversationIDKey}) => ({channelname, conversationIDKey}))
  const hasPicked = picked.length > 0

  const renderItem = ({item: channel}: ListRow<ChannelNameID>) => {
    const isTaken = disabledChannels.some(sameAs(channel))
    const isPicked = picked.some(sameAs(channel))
    const toggle = () =>
      setPicked(isPicked ? picked.filter(other => !sameAs(channel)(other)) : [...picked, channel])
    const name = `#${channel.channelname}`
    return (
      <ClickableBox style={styles.row} onClick={isTaken ? undefined : toggle}>
        <Text lineClamp={1} style={globalStyles.flexOne} type="Body">
          {name}
        </Text>
        <CheckCircle checked={isTaken || isPicked} disabled={isTaken} hint={name} onCheck={toggle} />
      </ClickableBox>
    )
  }
  return (
    <MobilePopup overlayStyle={globalStyles.fullHeight} onBack={onCancel}>
      <ModalHeader
        hideBorder
        leftButton={<CancelLink onClick={onCancel} />}
        rightButton={
          <HeaderLink
            isFaded={!hasPicked}
            label={hasPicked ? `Add (${picked.length})` : 'Add'}
            onClick={hasPicked ? () => onComplete(picked) : undefined}
          />
        }
      />
      <SearchFilter
        placeholderCentered
        icon="iconfont-search"
        placeholderText={`Search ${channels.length} ${pluralize('channel', channels.length)}`}
        waiting={loadingChannels}
        onChange={setFilter}
      />
      {error && <LoadFailed error={error} what="the channels" onRetry={reloadChannels} />}
      <List items={channels} keyProperty="conversationIDKey" renderItem={renderItem} />
    </MobilePopup>
  )
}

const useStyles = styleSheetCreate(() => ({
  row: {alignItems: 'center', flexDirection: 'row', height: 48, paddingHorizontal: globalMargins.small},
}))
