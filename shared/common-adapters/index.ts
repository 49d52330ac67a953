// Everything that screens draw with. A module is loaded when one of its names is first used.

export {useInterval, useMounted, useTimeout} from '@/util/use-timers'
export {Box, Box2} from './box'
export {Icon} from './icon'
export {Image, RequireImage} from './image'
export {NativeImage} from './native-image'
export {ScrollView} from './scroll-view'
export {Text} from './text'
