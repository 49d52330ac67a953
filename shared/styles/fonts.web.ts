import {loadAsync} from 'expo-font'
import logger from '@/engine/logger'

// Text is there once its font is; the browser keeps it invisible until then.
loadAsync({
  'SourceCodePro-Medium': require('../../fonts/SourceCodePro-Medium.ttf'),
  'SourceCodePro-Semibold': require('../../fonts/SourceCodePro-Semibold.ttf'),
  'zarnith-bold': require('../../fonts/zarnith-bold.ttf'),
  'zarnith-extrabold': require('../../fonts/zarnith-extrabold.ttf'),
  'zarnith-medium': require('../../fonts/zarnith-medium.ttf'),
  'zarnith-semibold': require('../../fonts/zarnith-semibold.ttf'),
  zn: require('../../fonts/zn.ttf'),
}).catch((error: unknown) => logger.error('Some fonts could not be loaded', error))
