import type {ComponentPropsWithRef} from 'react'
import {ScrollView as PlatformScrollView} from 'react-native'
import {sidewaysWheel} from './sideways-wheel'

/** A tap on a button works while the keyboard is up; a tap beside it puts the keyboard away. */
export const ScrollView = (props: ComponentPropsWithRef<typeof PlatformScrollView>) => (
  <PlatformScrollView
    {...(props.horizontal && sidewaysWheel)}
    {...props}
    keyboardShouldPersistTaps={props.keyboardShouldPersistTaps ?? 'handled'}
    overScrollMode="never"
  />
)
