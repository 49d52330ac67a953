import {useEffect} from 'react'
import {Modal, useModalHeaderTitleAndCancel} from '@/common-adapters'
import {createGetFeaturedBots} from '@/constants/actions/bots'
import {createClearModals} from '@/constants/actions/route-tree'
import type {ConversationIDKey} from '@/constants/chat'
import {localAddBotConvSearchRpcPromise} from '@/constants/protocol/chat1'
import type {ScreenProps} from '@/constants/routes/route-table'
import {useDispatch} from '@/util/container'
import {useNavigate} from '@/util/use-navigate'
import {ConversationSearch} from '../conversation-search'

/** Where a bot is to go. */
export const BotTeamPicker = ({route}: ScreenProps<'chatInstallBotPick'>) => {
  const {botUsername} = route.params
  const dispatch = useDispatch()
  const {open} = useNavigate()
  const header = useModalHeaderTitleAndCancel('Add to team or chat', () => dispatch(createClearModals()))
  // For the bot's page, which comes next.
  useEffect(() => {
    dispatch(createGetFeaturedBots())
  }, [dispatch])
  const pick = (conversationIDKey: ConversationIDKey) =>
    open({props: {botUsername, conversationIDKey}, selected: 'chatInstallBot'})
  return (
    <Modal noScrollView header={header}>
      <ConversationSearch find={term => localAddBotConvSearchRpcPromise({term})} onSelect={pick} />
    </Modal>
  )
}
