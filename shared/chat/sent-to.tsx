import {Text} from '@/common-adapters'

/** Names what was chosen on an earlier page, above the button that sends or installs something there. */
export const SentTo = ({name}: {name: string}) => (
  <Text center lineClamp={1} type="BodySmall">
    To {name}
  </Text>
)
