import {Text} from '@/common-adapters'

/** Names the conversation that was chosen on the page before, above the button that sends. */
export const SentTo = ({name}: {name: string}) => (
  <Text center lineClamp={1} type="BodySmall">
    To {name}
  </Text>
)
