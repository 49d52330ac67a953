/*
 * Lays a small round badge with an icon over the bottom right corner of whatever it wraps, with
 * colours from the current theme.
 */
import type {ReactNode} from 'react'
import {Box, Icon} from '@/common-adapters'
import type {IconType} from '@/common-adapters/icon'
import {globalStyles, styleSheetCreate, useColors} from '@/styles'

/** Avatars with a red mark that tells what is about to happen to them. */
export const Marked = ({children, icon}: {children: ReactNode; icon: IconType}) => {
  const colors = useColors()
  const styles = useStyles()
  return (
    <Box>
      {children}
      <Box style={styles.mark}>
        <Icon color={colors.whiteOrWhite} fontSize={14} type={icon} />
      </Box>
    </Box>
  )
}

/**
 * A radius of half the side of 30 makes a circle, and the offsets of -8 let it stick out past the
 * corner.
 */
const useStyles = styleSheetCreate(colors => ({
  mark: {
    ...globalStyles.flexBoxCenter,
    backgroundColor: colors.red,
    borderColor: colors.white,
    borderRadius: 15,
    borderWidth: 3,
    bottom: -8,
    height: 30,
    position: 'absolute',
    right: -8,
    width: 30,
  },
}))
