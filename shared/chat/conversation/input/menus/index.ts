import {ChatFilePicker} from './file-picker'
import {MoreMenuPopup} from './more-menu'
import {SetExplodePopup} from './set-explode'

/** What the buttons of the input open. */
export const menus = {exploding: SetExplodePopup, filepickerpopup: ChatFilePicker, moremenu: MoreMenuPopup}

export type MenuKind = keyof typeof menus
