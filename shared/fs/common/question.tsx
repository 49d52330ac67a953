import {Box2, Text} from '@/common-adapters'
import {globalMargins} from '@/styles'

/** Heads a menu that asks before something is deleted. */
export const Question = ({text, title}: {text: string; title: string}) => (
  <Box2 centerChildren fullWidth direction="vertical" gap="tiny" style={place}>
    <Text center type="BodyBig">
      {title}
    </Text>
    <Text center type="BodySmall">
      {text}
    </Text>
  </Box2>
)

const place = {padding: globalMargins.medium}
