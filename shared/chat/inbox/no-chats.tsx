import {Box2, Button, Icon, Text} from '@/common-adapters'
import {globalStyles, styleSheetCreate} from '@/styles'

/** An inbox without conversations. */
export const NoChats = ({onNewChat}: {onNewChat: () => void}) => (
  <Box2 centerChildren direction="vertical" gap="small" style={useStyles().page}>
    <Icon type="icon-fancy-encrypted-phone-mobile-226-96" />
    <Box2 alignItems="center" direction="vertical">
      <Text type="BodySmall">All conversations are</Text>
      <Text type="BodySmall">end-to-end encrypted.</Text>
    </Box2>
    <Button fullWidth label="Start a new chat" onClick={onNewChat} />
  </Box2>
)

const useStyles = styleSheetCreate(() => ({page: {...globalStyles.fillAbsolute, padding: 16}}))
