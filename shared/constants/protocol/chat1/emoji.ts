/*
 * Binds the requests for adding, aliasing, listing and removing emoji, and for their display
 * settings, to constants through `oneShot`, which gets just the method name.
 */
import {oneShot} from '../stub'

export const localAddEmojisRpcPromise = oneShot('chat.1.local.addEmojis')
export const localAddEmojiAliasRpcPromise = oneShot('chat.1.local.addEmojiAlias')
export const localRemoveEmojiRpcPromise = oneShot('chat.1.local.removeEmoji')
export const localUserEmojisRpcPromise = oneShot('chat.1.local.userEmojis')
export const localToggleEmojiAnimationsRpcPromise = oneShot('chat.1.local.toggleEmojiAnimations')
export const localPutReacjiSkinToneRpcPromise = oneShot('chat.1.local.putReacjiSkinTone')
