/*
 * Maps the blocking and new chat modals to their screens, each read when its getScreen is called.
 */
import type {ChatInboxModals} from '@/constants/routes/chat'
import type {RouteTable} from '@/constants/routes/route-table'
import {TeamBuilding} from '@/team-building'
import {BlockModal} from '../blocking'

export const inboxRoutes: RouteTable<ChatInboxModals> = {
  chatBlockingModal: {getScreen: () => BlockModal},
  chatNewChat: {getScreen: () => TeamBuilding},
}
