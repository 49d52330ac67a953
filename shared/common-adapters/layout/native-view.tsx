export {View as NativeView} from 'react-native'
