import type {ReactNode} from 'react'
import {Box, ClickableBox} from '@/common-adapters'
import {globalMargins, globalStyles, styleSheetCreate} from '@/styles'

interface Props {
  /** Before the texts. */
  before?: ReactNode
  after?: ReactNode
  children: ReactNode
  isDimmed?: boolean
  isTicked?: boolean
  onClick?: () => void
}

/** A row of a list, as high as its texts need. */
export const Row = ({after, before, children, isDimmed, isTicked, onClick}: Props) => {
  const styles = useStyles()
  return (
    <ClickableBox
      role={onClick && 'link'}
      style={[styles.row, isTicked && styles.ticked, isDimmed && styles.dimmed]}
      onClick={onClick}
    >
      {before}
      <Box style={globalStyles.flexOne}>{children}</Box>
      <Box style={styles.after}>{after}</Box>
    </ClickableBox>
  )
}

const useStyles = styleSheetCreate(colors => ({
  after: {alignItems: 'center', flexDirection: 'row', gap: globalMargins.tiny},
  dimmed: {opacity: 0.4},
  row: {
    alignItems: 'center',
    borderBottomColor: colors.black_05OrWhite_10,
    borderBottomWidth: 1,
    flexDirection: 'row',
    gap: globalMargins.xsmall,
    minHeight: 56,
    paddingHorizontal: globalMargins.small,
    paddingVertical: globalMargins.tiny,
  },
  ticked: {backgroundColor: colors.blueLighter2},
}))
