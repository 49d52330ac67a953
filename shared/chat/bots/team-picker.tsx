import {useEffect, useState} from 'react'
import {List, ListItem2, Modal, SearchFilter, Text, useModalHeaderTitleAndCancel} from '@/common-adapters'
import {createGetFeaturedBots} from '@/constants/actions/bots'
import {createClearModals, createNavigateAppend} from '@/constants/actions/route-tree'
import {conversationIDToKey} from '@/constants/chat/ids'
import type {ConvSearchHit} from '@/constants/protocol/calls/chat-bots'
import {localAddBotConvSearchRpcPromise} from '@/constants/protocol/chat1'
import type {ScreenProps} from '@/constants/routes/route-table'
import {globalMargins} from '@/styles'
import {useDispatch} from '@/util/container'
import {useDebounce} from '@/util/debounce'
import {useLoad} from '@/util/use-load'
import {Avatars, TeamAvatar} from '../inbox/row/small-team/avatars'

/** Where a bot is to go. */
export const BotTeamPicker = ({route}: ScreenProps<'chatInstallBotPick'>) => (
  <BotDestinations {...route.params} />
)

export const BotDestinations = ({botUsername}: {botUsername: string}) => {
  const dispatch = useDispatch()
  const [term, setTerm] = useState('')
  const onChange = useDebounce(setTerm, 200)
  const {data, error, loading, reload} = useLoad(() => localAddBotConvSearchRpcPromise({term}), term)
  const header = useModalHeaderTitleAndCancel('Add to team or chat', () => dispatch(createClearModals()))
  // For the bot's page, which comes next.
  useEffect(() => {
    dispatch(createGetFeaturedBots())
  }, [dispatch])

  const pick = ({convID}: ConvSearchHit) =>
    dispatch(
      createNavigateAppend({
        path: [
          {props: {botUsername, conversationIDKey: conversationIDToKey(convID)}, selected: 'chatInstallBot'},
        ],
      })
    )
  return (
    <Modal noScrollView header={header}>
      <SearchFilter
        style={{marginVertical: globalMargins.tiny}}
        focusOnMount
        placeholderCentered
        icon="iconfont-search"
        placeholderText="Search chats and teams..."
        waiting={loading}
        onChange={onChange}
      />
      {error ? (
        <Text center style={{padding: globalMargins.small}} type="BodySmallError" onClick={() => reload()}>
          Something went wrong, please try again.
        </Text>
      ) : (
        <List
          indexAsKey
          items={data ?? []}
          renderItem={(index, hit) => (
            <ListItem2
              body={
                <Text lineClamp={1} type="BodySemibold">
                  {hit.name}
                </Text>
              }
              firstItem={index === 0}
              icon={
                hit.isTeam ? (
                  <TeamAvatar teamname={hit.name} />
                ) : (
                  <Avatars participantOne={hit.parts?.[0]} participantTwo={hit.parts?.[1]} />
                )
              }
              type="Large"
              onClick={() => pick(hit)}
            />
          )}
        />
      )}
    </Modal>
  )
}
