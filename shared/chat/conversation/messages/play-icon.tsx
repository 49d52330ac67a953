import {Box2, Icon} from '@/common-adapters'
import {globalStyles} from '@/styles'

/** In the middle of the video that it lies over. */
export const PlayIcon = () => (
  <Box2 centerChildren direction="vertical" pointerEvents="none" style={globalStyles.fillAbsolute}>
    <Icon type="icon-play-64" />
  </Box2>
)
