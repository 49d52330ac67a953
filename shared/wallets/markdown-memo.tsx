/*
 * Draws a memo as Markdown behind a line on its left, with links in black.
 */
import {Box, Markdown} from '@/common-adapters'
import {globalMargins, styleSheetCreate} from '@/styles'

/** The note of a payment or a request, set as a quote. */
export const MarkdownMemo = ({memo}: {memo: string}) => {
  const styles = useStyles()
  // An empty memo would otherwise leave the quote's line and margins standing around nothing.
  if (!memo) return null
  return (
    <Box style={styles.quote}>
      <Markdown allowFontScaling styleOverride={{link: styles.link}}>
        {memo}
      </Markdown>
    </Box>
  )
}

const useStyles = styleSheetCreate(colors => ({
  link: {color: colors.black},
  quote: {
    borderLeftColor: colors.black_10,
    borderLeftWidth: 3,
    marginVertical: globalMargins.xxtiny,
    paddingLeft: globalMargins.tiny,
  },
}))
