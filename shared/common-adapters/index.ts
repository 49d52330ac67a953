// Everything that screens draw with. A module is loaded when one of its names is first used.

export {useInterval, useMounted, useTimeout} from '@/util/use-timers'
export {Animation} from './animation'


export {ConnectedAvatar as Avatar} from './avatar'
export {AvatarLine} from './avatar-line'
export {Badge} from './badge'


export {BackgroundRepeatBox} from './background-repeat-box'


export {Box, Box2} from './box'
export {BoxGrow} from './box-grow'
export {ClickableBox} from './clickable-box'
export {DelayedMounting} from './delayed-mounting'
export {Divider} from './divider'
export {FastImage} from './fast-image'
export {FloatingBox} from './floating-box'
export {useHotKey} from './hot-key'
export {Icon} from './icon'
export {isValidIconType} from './icon/meta'
export {urlsToImgSet} from './icon/picture-sets'
export {Image, RequireImage} from './image'
export {KeyboardAvoidingView2} from './keyboard-avoiding-view'
export {LoadingLine} from './loading-line'
export {LoadingStateView} from './loading-state-view'
export {Meta} from './meta'
export {NativeImage} from './native-image'
export {Overlay} from './overlay'
export {Portal, PortalHost, PortalProvider} from './portal'
export {ProgressBar} from './progress-bar'
export {ProgressIndicator} from './progress-indicator'
export {SafeAreaView, SafeAreaViewTop, useSafeAreaInsets} from './safe-area'
export {ScrollView} from './scroll-view'
export {SectionList} from './section-list'
export {Text} from './text'
export {Toast} from './toast'
export {usePopup, usePopup2} from './use-popup'
export {WithTooltip} from './with-tooltip'
