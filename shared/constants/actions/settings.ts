import {action} from '@/util/action'

export const createLoadedSettings = action('settings:loadedSettings').with<{
  /** By their E.164 number. */
  phones: ReadonlyMap<string, unknown>
}>()
