/*
 * Binds the modals that act on a team's channels, and the two that add emoji or aliases, to their
 * components. The index of this folder joins this table with the other modal tables.
 */
import type {RouteTable} from '@/constants/routes/route-table'
import type {TeamChannelModals} from '@/constants/routes/teams'
import {AddToChannels} from '../channel/add-to-channels'
import {CreateChannels} from '../channel/create'
import {DeleteChannel} from '../channel/delete'
import {EditChannel} from '../channel/edit'
import {ConfirmRemoveFromChannel} from '../channel/remove-members'
import {AddAliasModal} from '../emoji/add-alias'
import {AddEmojiModal} from '../emoji/add-emoji'

/**
 * Parameters are not passed here: getScreen takes no arguments and hands back just the component.
 */
export const channelsRoutes: RouteTable<TeamChannelModals> = {
  teamAddEmoji: {getScreen: () => AddEmojiModal},
  teamAddEmojiAlias: {getScreen: () => AddAliasModal},
  teamAddToChannels: {getScreen: () => AddToChannels},
  teamCreateChannels: {getScreen: () => CreateChannels},
  teamDeleteChannel: {getScreen: () => DeleteChannel},
  teamEditChannel: {getScreen: () => EditChannel},
  teamReallyRemoveChannelMember: {getScreen: () => ConfirmRemoveFromChannel},
}
