import type {ReactNode} from 'react'
import {View} from 'react-native'
import StyleSheet from 'react-native-web/dist/exports/StyleSheet'

/** A hidden tab keeps its size, so that its lists needn't be laid out again, but takes no focus. */
export const TabScene = ({children, isHidden}: {children: ReactNode; isHidden: boolean}) => (
  <View style={[styles.scene, isHidden && styles.hidden]}>{children}</View>
)

const styles = StyleSheet.create({hidden: {visibility: 'hidden'}, scene: {flex: 1}})
