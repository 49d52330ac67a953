/*
 * Draws a team's name on one line, followed by a mark if the team is open.
 */
import {Box2, OpenMeta, Text} from '@/common-adapters'
import {styleSheetCreate} from '@/styles'

export const TeamName = ({faint, isOpen, name}: {faint?: boolean; isOpen: boolean; name: string}) => {
  const styles = useStyles()
  return (
    <Box2 alignItems="center" direction="horizontal" gap="tiny" style={styles.shrinks}>
      <Text lineClamp={1} style={[styles.shrinks, faint && styles.faint]} type="BodySemibold">
        {name}
      </Text>
      {isOpen && <OpenMeta />}
    </Box2>
  )
}

/**
 * Both the box and the name may shrink, so a long name is cut off instead of pushing the mark out.
 */
const useStyles = styleSheetCreate(colors => ({
  faint: {color: colors.black_50},
  shrinks: {flexShrink: 1, maxWidth: '100%'},
}))
