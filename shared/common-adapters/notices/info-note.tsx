import type {ReactNode} from 'react'
import type {ColorValue, StyleProp, ViewStyle} from 'react-native'
import {useColors} from '@/styles'
import {Icon} from '../icon'
import {Box, Box2} from '../layout/box'

interface InfoNoteProps {
  children?: ReactNode
  color?: ColorValue
  containerStyle?: StyleProp<ViewStyle>
}

/** A note under the sign for one. */
export const InfoNote = ({children, color, containerStyle}: InfoNoteProps) => {
  const colors = useColors()
  const shown = color ?? colors.black_10
  const line = <Box style={{backgroundColor: shown, height: 1, width: 24}} />
  return (
    <Box2 alignItems="center" direction="vertical" gap="xtiny" style={containerStyle}>
      <Box2 direction="horizontal" gap="tiny">
        {line}
        <Icon color={shown} fontSize={22} type="iconfont-info" />
        {line}
      </Box2>
      {children}
    </Box2>
  )
}
