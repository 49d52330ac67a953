import {action} from '@/util/action'

export const createInstallerRan = action('config:installerRan')
export const createInitListenerLoops = action('config:initListenerLoops')
/** Without an error it clears the banner. */
export const createGlobalError = action('config:globalError').withOptional<{globalError: Error}>()
export const createDaemonHandshakeWait = action('config:daemonHandshakeWait').with<{
  name: string
  version: number
  /** true joins the handshake, false leaves it. */
  increment: boolean
  failedReason?: string
  failedFatal?: boolean
}>()
