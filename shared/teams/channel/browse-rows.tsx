import type {ComponentProps} from 'react'
import {Box2, Button, ErrorBanner, PeopleCount, Text} from '@/common-adapters'
import {createPreviewConversation} from '@/constants/actions/chat'
import {createClearModals, createNavigateAppend} from '@/constants/actions/route-tree'
import type {OfTeam} from '@/constants/actions/teams/of-team'
import {keyToConversationID} from '@/constants/chat/ids'
import type {ConversationMeta} from '@/constants/chat/metas/meta'
import {getParticipantInfo} from '@/constants/chat/participants'
import {
  localJoinConversationByIDLocalRpcPromise,
  localLeaveConversationLocalRpcPromise,
} from '@/constants/protocol/chat1'
import {getCanPerformByID} from '@/constants/teams/permissions'
import {useDispatch, useSelector} from '@/util/container'
import {useCall} from '@/util/use-call'
import {useNavigate} from '@/util/use-navigate'
import {Activity} from '../common/activity'
import {MoreButton} from '../common/more-button'
import {Row} from '../common/row'

export const BrowsedChannel = ({
  meta: {channelname, conversationIDKey},
  ...row
}: {meta: ConversationMeta} & Pick<ComponentProps<typeof Row>, 'after' | 'onClick'>) => {
  const {all, name} = useSelector(state => getParticipantInfo(state, conversationIDKey))
  const level = useSelector(({teams}) => teams.activityLevels.channels.get(conversationIDKey))
  return (
    <Row {...row}>
      <Box2 fullWidth alignItems="center" direction="horizontal" gap="tiny">
        <Text lineClamp={1} style={{flexShrink: 1}} type="Body">{`#${channelname}`}</Text>
        <PeopleCount count={name.length || all.length} />
      </Box2>
      <Activity level={level} style={{alignSelf: 'flex-start'}} />
    </Row>
  )
}

/** A channel that the user can join, leave or look into. */
export const OwnChannel = ({
  meta,
  reload,
  teamID,
}: OfTeam & {meta: ConversationMeta; reload: () => Promise<void>}) => {
  const {channelname, conversationIDKey, description, membershipType} = meta
  const dispatch = useDispatch()
  const {open} = useNavigate()
  const {deleteChannel, editChannelDescription} = useSelector(state => getCanPerformByID(state, teamID))
  const isIn = membershipType === 'active'
  const isGeneral = channelname === 'general'
  const change = isIn ? localLeaveConversationLocalRpcPromise : localJoinConversationByIDLocalRpcPromise
  const {error, submit, waiting} = useCall(() =>
    change({convID: keyToConversationID(conversationIDKey)}).then(reload)
  )
  const props = {conversationIDKey, teamID}
  const showPage = () => {
    dispatch(createClearModals())
    dispatch(createNavigateAppend({path: [{props, selected: 'teamChannel'}]}))
  }
  const buttons = (
    <>
      {!isGeneral && (
        <Button
          small
          icon={isIn ? 'iconfont-check' : undefined}
          iconSizeType="Tiny"
          label={isIn ? 'In' : 'Join'}
          mode={isIn ? 'Secondary' : 'Primary'}
          style={{minWidth: 63}}
          type="Success"
          waiting={waiting}
          onClick={() => submit()}
        />
      )}
      {editChannelDescription && (
        <MoreButton
          items={[
            {
              icon: 'iconfont-edit',
              onClick: () =>
                open({
                  props: {...props, afterEdit: reload, channelname, description},
                  selected: 'teamEditChannel',
                }),
              title: 'Edit channel',
            },
            deleteChannel && {icon: 'iconfont-nav-2-settings', onClick: showPage, title: 'Channel settings'},
            deleteChannel &&
              !isGeneral && {
                danger: true,
                icon: 'iconfont-remove',
                onClick: () => open({props, selected: 'teamDeleteChannel'}),
                title: 'Delete',
              },
          ]}
        />
      )}
    </>
  )
  return (
    <>
      <BrowsedChannel
        after={buttons}
        meta={meta}
        onClick={() => dispatch(createPreviewConversation({conversationIDKey, reason: 'manageView'}))}
      />
      <ErrorBanner error={error} />
    </>
  )
}
