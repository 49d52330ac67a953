import {registerRootComponent} from 'expo'
import {loadAsync} from 'expo-font'
import {Root} from '@/app/root'
import {fonts} from '@/styles/fonts'
import {Gallery} from './gallery'

loadAsync(fonts)
registerRootComponent(() => (
  <Root>
    <Gallery />
  </Root>
))
