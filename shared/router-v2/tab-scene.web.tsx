import {type ReactNode, useEffect} from 'react'
import {View} from 'react-native'
import StyleSheet from 'react-native-web/dist/exports/StyleSheet'
import {findFocus} from '@/common-adapters/use-returned-focus.web'

/** A hidden tab keeps its size, so that its lists needn't be laid out again, but takes no focus. */
export const TabScene = ({children, isHidden}: {children: ReactNode; isHidden: boolean}) => {
  // What has led here, other than the tab bar, is hidden now.
  useEffect(() => (isHidden ? () => findFocus() : undefined), [isHidden])
  return <View style={[styles.scene, isHidden && styles.hidden]}>{children}</View>
}

const styles = StyleSheet.create({hidden: {visibility: 'hidden'}, scene: {flex: 1}})
