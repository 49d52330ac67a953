/*
 * Draws a list of choices, each a row with an icon on a round disc beside a title and a
 * description. The list only maps its options to rows; each row keeps its own pressed state, so a
 * press changes the look of that row alone.
 */
import {type ReactElement, useState} from 'react'
import {globalMargins, globalStyles, padding, styleSheetCreate} from '@/styles'
import {Icon, type IconType} from '../icon'
import {Box, Box2} from '../layout/box'
import {ClickableBox} from '../presses/clickable-box'
import {Text} from '../text/text'

interface Choice {
  description: string
  /**
   * A string is taken as the type of an `Icon`; an element is put in a box of the same size.
   */
  icon: IconType | ReactElement
  onClick: () => void
  /**
   * Serves as the row's key too, so no two options of a list may share one.
   */
  title: string
}

/** One large row for each thing that can be done. */
export const ChoiceList = ({options}: {options: ReadonlyArray<Choice>}) => (
  <Box>
    {options.map(option => (
      <ChoiceRow key={option.title} {...option} />
    ))}
  </Box>
)

const ChoiceRow = ({description, icon, onClick, title}: Choice) => {
  const styles = useStyles()
  // Takes the grey ground away from the disc while the row is held down.
  const [pressed, setPressed] = useState(false)
  return (
    <ClickableBox
      role="button"
      style={styles.row}
      onClick={onClick}
      onPressIn={() => setPressed(true)}
      onPressOut={() => setPressed(false)}
    >
      <Box style={[styles.disc, !pressed && styles.ground]}>
        {typeof icon === 'string' ? (
          <Icon style={styles.icon} type={icon} />
        ) : (
          <Box style={styles.icon}>{icon}</Box>
        )}
      </Box>
      <Box2 direction="vertical" style={styles.text}>
        <Text style={styles.title} type="Header">
          {title}
        </Text>
        <Text type="Body">{description}</Text>
      </Box2>
    </ClickableBox>
  )
}

/**
 * The icon is `large` wide, which leaves half of `medium` around it on each side. Half of the sum
 * is the radius that makes the disc round.
 */
const discSize = globalMargins.large + globalMargins.medium

const useStyles = styleSheetCreate(colors => ({
  disc: {
    ...globalStyles.flexBoxCenter,
    alignSelf: 'center',
    borderRadius: discSize / 2,
    height: discSize,
    width: discSize,
  },
  ground: {backgroundColor: colors.greyLight},
  icon: {height: globalMargins.large, width: globalMargins.large},
  row: {...padding(globalMargins.tiny, globalMargins.small), flexDirection: 'row'},
  text: {flex: 1, justifyContent: 'center', marginLeft: globalMargins.small},
  title: {color: colors.blueDarkOrBlueLight},
}))
