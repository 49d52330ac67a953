import {useState} from 'react'
import {shallowEqual} from 'react-redux'
import {
  Button,
  CancelLink,
  CheckCircle,
  HeaderLink,
  type ListRow,
  SearchFilter,
  Text,
} from '@/common-adapters'
import {keyToConversationID} from '@/constants/chat/ids'
import type {ConversationMeta} from '@/constants/chat/metas/meta'
import {getParticipantInfo} from '@/constants/chat/participants'
import {localBulkAddToManyConvsRpcPromise} from '@/constants/protocol/chat1'
import type {ScreenProps} from '@/constants/routes/route-table'
import {useColors} from '@/styles'
import {useSelector} from '@/util/container'
import {useDialogCall} from '@/util/use-dialog-call'
import {useNavigate} from '@/util/use-navigate'
import {useTicks} from '@/util/use-ticks'
import {matches, pluralize} from '@/util/words'
import {useActivityLevels} from '../common/activity'
import {LoadingRow} from '../common/loading-row'
import {Row} from '../common/row'
import {makeSection, Sections} from '../common/sections'
import {Step} from '../common/step'
import {generalFirst, useAllChannelMetas, useChannelList} from '../use-channels'
import {BrowsedChannel, OwnChannel} from './browse-rows'

export const AddToChannels = ({route}: ScreenProps<'teamAddToChannels'>) => {
  const {teamID, usernames} = route.params
  const colors = useColors()
  const {close, open} = useNavigate()
  useActivityLevels()
  // Brings the channels' people.
  const people = useChannelList(teamID)
  const {channelMetas, error = people.error, reloadChannels} = useAllChannelMetas(teamID)
  const retry = () => Promise.all([people.reload(), reloadChannels()])
  const [search, setSearch] = useState('')
  const {setTicked, ticked, toggle} = useTicks()
  const channels = [...channelMetas.values()].sort(generalFirst)
  const available = useSelector(
    state =>
      channels
        .filter(
          ({channelname, conversationIDKey}) =>
            channelname !== 'general' &&
            usernames?.some(name => !getParticipantInfo(state, conversationIDKey).all.includes(name))
        )
        .map(({conversationIDKey}) => conversationIDKey),
    shallowEqual
  )
  const adding = useDialogCall(
    () =>
      localBulkAddToManyConvsRpcPromise({
        conversations: ticked.map(keyToConversationID),
        usernames: [...(usernames ?? [])],
      }),
    close
  )
  const renderItem = ({item: meta}: ListRow<ConversationMeta>) => {
    if (!usernames) return <OwnChannel meta={meta} reload={reloadChannels} teamID={teamID} />
    const key = meta.conversationIDKey
    const onCheck = available.includes(key) ? () => toggle(key) : undefined
    return (
      <BrowsedChannel
        after={
          <CheckCircle
            checked={!onCheck || ticked.includes(key)}
            disabled={!onCheck}
            disabledColor={colors.black_20OrWhite_20}
            hint={`#${meta.channelname}`}
            onCheck={onCheck}
          />
        }
        meta={meta}
        onClick={onCheck}
      />
    )
  }
  const hasAll = available.every(key => ticked.includes(key))
  const header = (
    <Row
      after={
        available.length > 0 && (
          <Text standsAlone type="BodyPrimaryLink" onClick={() => setTicked(hasAll ? [] : available)}>
            {hasAll ? 'Clear' : 'Select all'}
          </Text>
        )
      }
    >
      <Button
        small
        label="Create channel"
        mode="Secondary"
        style={{alignSelf: 'flex-start'}}
        onClick={() => open({props: {teamID}, selected: 'chatCreateChannel'})}
      />
    </Row>
  )
  const add = (
    <HeaderLink
      isFaded={ticked.length === 0}
      label="Add"
      waiting={adding.waiting}
      onClick={() => (ticked.length > 0 ? adding.submit() : close())}
    />
  )
  const shown = channels.filter(({channelname}) => matches(search, channelname))
  return (
    <Step
      isList
      error={adding.error}
      isLocked={adding.waiting}
      left={<CancelLink isOverdue={adding.waiting} onClick={close} />}
      right={usernames && add}
      teamID={teamID}
      title={
        usernames ? `Add${usernames.length === 1 ? ` ${usernames[0]}` : ''} to...` : 'Browse all channels'
      }
    >
      {(!!error || channels.length === 0) && <LoadingRow error={error} reload={retry} what="the channels" />}
      {channels.length > 0 && (
        <>
          <SearchFilter
            icon="iconfont-search"
            placeholderText={`Search ${channels.length} ${pluralize('channel', channels.length)}`}
            onChange={setSearch}
          />
          <Sections
            header={search ? undefined : header}
            sections={[
              makeSection({data: shown, key: 'channels', keyOf: meta => meta.conversationIDKey, renderItem}),
            ]}
          />
        </>
      )}
    </Step>
  )
}
