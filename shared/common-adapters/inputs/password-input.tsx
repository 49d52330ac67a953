import type {ComponentProps} from 'react'
import {LabeledInput} from './labeled-input'

type Props = ComponentProps<typeof LabeledInput> & {showTyping?: boolean}

/** Even in the clear, the keyboard is not to learn what is typed. */
export const PasswordInput = ({showTyping, textContentType = 'password', ...input}: Props) => (
  <LabeledInput
    {...input}
    keyboardType={showTyping ? 'visible-password' : 'default'}
    secureTextEntry={!showTyping}
    textContentType={textContentType}
  />
)
