import '@/engine/zn/register'
import {registerRootComponent} from 'expo'
import {Root} from '@/app/root'
import {loadFonts} from '@/styles/fonts'
import {Gallery} from './gallery'

loadFonts()
registerRootComponent(() => (
  <Root>
    <Gallery />
  </Root>
))
