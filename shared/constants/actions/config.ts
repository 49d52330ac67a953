import {action} from '@/util/action'

export const createInstallerRan = action('config:installerRan')
