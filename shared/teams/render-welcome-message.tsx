import {Box, Markdown} from '@/common-adapters'
import {getStyle} from '@/common-adapters/text/text-types'
import type {TeamWelcomeMessage} from '@/constants/teams/state'
import {computeWelcomeMessageText} from '@/constants/teams/welcome-message'
import {globalMargins, styleSheetCreate} from '@/styles'

const WelcomeText = ({text}: {text: string}) => {
  const styles = useStyles()
  return (
    <Box style={styles.threeLines}>
      <Markdown styleOverride={{paragraph: styles.paragraph}}>{text}</Markdown>
    </Box>
  )
}

/** The beginning of what a team greets new members with, without its blank lines. */
export const renderWelcomeMessage = (message: TeamWelcomeMessage, cannotWrite: boolean) => (
  <WelcomeText text={computeWelcomeMessageText(message, cannotWrite).replace(/^\s*\n/gm, '')} />
)

const lineHeight = 20

const useStyles = styleSheetCreate(colors => ({
  paragraph: {...getStyle('BodySmall', colors), lineHeight},
  // Formatted text is several paragraphs, and a number of lines would hold for each of them.
  threeLines: {marginTop: globalMargins.xtiny, maxHeight: 3 * lineHeight, overflow: 'hidden'},
}))
