export {Pressable as NativePressable} from 'react-native'
