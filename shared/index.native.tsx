import '@/engine/zn/register'
import {load} from './app'
import {seedDarkMode} from './app/seed-dark-mode'

seedDarkMode()
load()
