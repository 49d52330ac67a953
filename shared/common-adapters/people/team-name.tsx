/*
 * Draws a team's name on one line, cut in the middle when it is too long, with a label after it if
 * the team is open.
 */
import {styleSheetCreate} from '@/styles'
import {OpenMeta} from '../labels/usual-metas'
import {Box2} from '../layout/box'
import {Text} from '../text/text'

interface TeamNameProps {
  /**
   * Greys the name only; the label keeps its look.
   */
  faint?: boolean
  isOpen: boolean
  name: string
}

/** A team in a list. Anybody can join an open one. */
export const TeamName = ({faint, isOpen, name}: TeamNameProps) => {
  const styles = useStyles()
  return (
    <Box2 alignItems="center" direction="horizontal" gap="tiny" style={styles.shrinks}>
      <Text
        ellipsizeMode="middle"
        lineClamp={1}
        style={[styles.shrinks, faint && styles.faint]}
        type="BodySemibold"
      >
        {name}
      </Text>
      {isOpen && <OpenMeta />}
    </Box2>
  )
}

/**
 * `shrinks` is on both the row and the text: if either refused to shrink, a long name would push
 * the label out.
 */
const useStyles = styleSheetCreate(colors => ({
  faint: {color: colors.black_50},
  shrinks: {flexShrink: 1, maxWidth: '100%'},
}))
