import {Box2, ProgressIndicator, Text} from '@/common-adapters'
import {useColors} from '@/styles'

export const Loading = () => {
  const colors = useColors()
  return (
    <Box2
      centerChildren
      fullWidth
      direction="vertical"
      gap="small"
      style={{backgroundColor: colors.blueLighter3, flex: 1}}
    >
      <ProgressIndicator type="Large" />
      <Text type="BodySmall">Loading ...</Text>
    </Box2>
  )
}
