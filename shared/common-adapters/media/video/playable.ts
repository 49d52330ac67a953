import {isLocalURL} from '@/util/local-url'

/** Nothing is played from elsewhere, which would tell a stranger who watches. */
export const isPlayable = (url: string, allowFile: boolean) =>
  (isLocalURL(url) && /^[a-z%-_]*$/.test(url)) || (allowFile && /^(file:\/\/)?\/(?!\/)/.test(url))
