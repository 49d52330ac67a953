import {Box} from '@/common-adapters'
import {globalMargins, styleSheetCreate} from '@/styles'

export const UnreadDot = () => <Box style={useStyles().dot} />

const useStyles = styleSheetCreate(colors => ({
  dot: {
    backgroundColor: colors.orange,
    borderRadius: 4,
    height: 8,
    marginLeft: globalMargins.xtiny,
    width: 8,
  },
}))
