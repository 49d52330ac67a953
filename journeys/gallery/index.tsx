import {registerRootComponent} from 'expo'
import {Root} from '@/app/root'
import {Gallery} from './gallery'

registerRootComponent(() => (
  <Root>
    <Gallery />
  </Root>
))
