import type {RefObject} from 'react'
import {codegenNativeCommands, type TextInput} from 'react-native'

const phone = codegenNativeCommands<{focus: (field: TextInput) => void}>({supportedCommands: ['focus']})

/**
 * Puts the cursor into the field, and brings up the keyboard. The phone refuses that as long as it still shows the page
 * of the menu that was chosen from, and React Native never asks again for a field that it believes to have the focus:
 * neither then, nor once the back key has put the keyboard away.
 */
export const focusField = (field: RefObject<TextInput | null>) => {
  field.current?.focus()
  const askAgain = () => {
    if (field.current?.isFocused()) phone.focus(field.current)
  }
  // The first frame may begin before the phone hears that the page goes, the second takes it away, and on a slow phone
  // only the third frees the fields below.
  requestAnimationFrame(() => requestAnimationFrame(() => requestAnimationFrame(askAgain)))
}
