/*
 * Draws a bordered card with an icon beside a title and a description, all of it one button. While
 * a finger is on it, the ground and the title change colour.
 */
import {useState} from 'react'
import {borderRadius, globalMargins, styleSheetCreate} from '@/styles'
import {Icon, type IconType} from '../icon'
import {Box2} from '../layout/box'
import {ClickableBox} from '../presses/clickable-box'
import {Text} from '../text/text'

interface RichButtonProps {
  description: string
  icon: IconType
  onClick: () => void
  title: string
}

/** A choice with a picture and a few words about it. */
export const RichButton = ({description, icon, onClick, title}: RichButtonProps) => {
  const styles = useStyles()
  // Stands in for the box's own feedback, which is switched off. It follows the finger and not the
  // choice: `onPressIn` sets it, `onPressOut` clears it, and `onClick` has no part in it.
  const [pressed, setPressed] = useState(false)
  return (
    <ClickableBox
      feedback={false}
      role="button"
      style={[styles.card, pressed && styles.pressed]}
      onClick={onClick}
      onPressIn={() => setPressed(true)}
      onPressOut={() => setPressed(false)}
    >
      <Icon type={icon} />
      <Box2 direction="vertical" gap="xtiny" style={styles.texts}>
        <Text style={pressed && styles.pressedTitle} type="BodySemibold">
          {title}
        </Text>
        <Text type="BodySmall">{description}</Text>
      </Box2>
    </ClickableBox>
  )
}

/**
 * `texts` takes the width that the icon leaves, so a long description wraps inside the card.
 */
const useStyles = styleSheetCreate(colors => ({
  card: {
    alignItems: 'center',
    backgroundColor: colors.white,
    borderColor: colors.grey,
    borderRadius,
    borderWidth: 1,
    flexDirection: 'row',
    gap: globalMargins.small,
    padding: globalMargins.small,
  },
  pressed: {backgroundColor: colors.blueLighter_20},
  pressedTitle: {color: colors.blueDarkOrBlueLight},
  texts: {flex: 1},
}))
