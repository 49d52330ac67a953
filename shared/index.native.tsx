import {registerRootComponent} from 'expo'
import section from '../journeys/gallery/sections/text'

registerRootComponent(section.Samples)
