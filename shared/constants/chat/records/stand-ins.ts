import {JourneycardType} from '@/constants/protocol/chat1/enums'
import type {MessageID} from '../ids'
import {common, type MessageCommon, type MessageSender, maker, sender} from './common'

/** What is left of a message whose content was deleted. */
export interface MessageDeleted extends MessageCommon, MessageSender {
  type: 'deleted'
}

export const makeMessageDeleted = maker<MessageDeleted>({...common, ...sender, type: 'deleted'})

/** A message that the service lists without its content. */
export interface MessagePlaceholder extends MessageCommon {
  type: 'placeholder'
}

export const makeMessagePlaceholder = maker<MessagePlaceholder>({...common, type: 'placeholder'})

/** A hint that the service puts into a thread. */
export interface MessageJourneycard extends MessageCommon {
  cardType: JourneycardType
  highlightMsgID: MessageID
  openTeam: boolean
  type: 'journeycard'
}

export const makeMessageJourneycard = maker<MessageJourneycard>({
  ...common,
  cardType: JourneycardType.welcome,
  highlightMsgID: 0,
  openTeam: false,
  type: 'journeycard',
})
