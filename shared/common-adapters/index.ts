// Everything that screens draw with. A module is loaded when one of its names is first used.
export {Box, Box2} from './box'
export {Text} from './text'
