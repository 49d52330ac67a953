/*
 * Lays a tiled picture under whatever children it is given; the picture comes first in the box, so
 * the children are drawn over it.
 */
import type {ReactNode} from 'react'
import type {ImageSourcePropType, StyleProp, ViewStyle} from 'react-native'
import {globalStyles} from '@/styles'
import {Box} from './box'
import {NativeImage} from './native-image'

interface BackgroundRepeatBoxProps {
  children?: ReactNode
  imageName: ImageSourcePropType
  skipBackground?: boolean
  style?: StyleProp<ViewStyle>
}

/** Covers the ground behind its children with one small picture, again and again. */
export const BackgroundRepeatBox = ({
  children,
  imageName,
  skipBackground,
  style,
}: BackgroundRepeatBoxProps) => (
  <Box style={style}>
    {!skipBackground && <NativeImage resizeMode="repeat" source={imageName} style={ground} />}
    {children}
  </Box>
)

/**
 * The `auto` sizes come after the spread and so win over any in it.
 */
const ground = {...globalStyles.fillAbsolute, height: 'auto', width: 'auto'} as const
