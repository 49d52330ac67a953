// The small pieces that the screens of teams share.

export {useAllChannelMetas, useChannelParticipants} from '../use-channels'
export {Activity, useActivityLevels} from './activity'
export {ChannelsWidget} from './channels-widget'
export {EnableContactsPopup} from './enable-contacts-popup'
export {MenuHeader} from './menu-header'
export {ModalTitle} from './modal-title'
export {ParticipantMeta} from './participant-meta'
export {RoleCrown, RoleLabel} from './role-label'
export {SelectionPopup} from './selection-popup'
export {usePhoneNumberList} from './use-phone-number-list'
export {useTeamLinkPopup} from './use-team-link-popup'
