import type {KeyHandler} from './types'

/** A phone has no keyboard shortcuts. */
export const bind = (_key: string, _run: KeyHandler) => {}
export const unbind = (_key: string) => {}
