import {makeMessageAttachment} from '@/constants/chat/records/attachment'
import type {ChatModals, ChatScreens} from '@/constants/routes/chat'
import type {Samples} from './samples'

export const chat: Samples<ChatModals & ChatScreens> = ({channel, message, talk, team}) => ({
  chatAddToChannel: channel,
  chatAttachmentFullscreen: message,
  chatAttachmentGetTitles: {...talk, pathAndOutboxIDs: [{outboxID: null, path: '/cache/gull.png'}]},
  chatBlockingModal: {username: 'bob'},
  chatChooseEmoji: talk,
  chatConfirmNavigateExternal: {
    display: 'bücher.example',
    punycode: 'xn--bcher-kva.example',
    url: 'https://xn--bcher-kva.example',
  },
  chatConfirmRemoveBot: {...channel, botUsername: 'pollbot'},
  chatConversation: talk,
  chatCreateChannel: team,
  chatDeleteHistoryWarning: talk,
  chatForwardMsgPick: {ordinal: message.ordinal, srcConvID: message.conversationIDKey},
  chatInfoPanel: channel,
  chatInstallBot: {...channel, botUsername: 'pollbot'},
  chatInstallBotPick: {botUsername: 'pollbot'},
  chatLocationPreview: talk,
  chatMessagePopup: message,
  chatNewChat: {namespace: 'chat2', title: 'New chat'},
  chatPDF: {message: makeMessageAttachment({...message, fileName: 'timetable.pdf'})},
  chatSearchBots: channel,
  chatShowNewTeamDialog: talk,
  chatUnfurlMapPopup: {
    ...talk,
    coord: {accuracy: 10, lat: 54.3, lon: 10.1},
    isAuthor: true,
    isLiveLocation: true,
    url: 'https://maps.example',
  },
  sendToChat: {sendPaths: [], text: 'Look at this'},
})
