import {Box, Divider, FloatingMenu, NameWithIcon, ScrollView, Text} from '@/common-adapters'
import type {UICoinFlipStatus} from '@/constants/protocol/calls/chat-records'
import {globalMargins, padding, styleSheetCreate} from '@/styles'
import {explanationURL} from './explanation'

interface Props {
  onHidden: () => void
  participants: NonNullable<UICoinFlipStatus['participants']>
}

export const CoinFlipParticipants = ({onHidden, participants}: Props) => {
  const styles = useStyles()
  const header = (
    <Box>
      <Text center style={styles.line} type="BodySmallSemibold">
        {`${participants.length} participants`}
      </Text>
      <Divider />
      <ScrollView contentContainerStyle={styles.people} style={styles.list}>
        {participants.map(({deviceName, username}) => (
          <NameWithIcon
            key={`${username} ${deviceName}`}
            colorBroken
            colorFollowing
            horizontal
            metaOne={deviceName}
            username={username}
          />
        ))}
      </ScrollView>
      <Divider />
      <Text center style={styles.line} type="BodySmallPrimaryLink" onClickURL={explanationURL}>
        How this works
      </Text>
    </Box>
  )
  return <FloatingMenu closeOnSelect visible header={header} items={[]} onHidden={onHidden} />
}

const useStyles = styleSheetCreate(() => ({
  line: {padding: globalMargins.xsmall},
  list: {maxHeight: 200},
  people: {...padding(globalMargins.tiny, globalMargins.small), gap: globalMargins.tiny},
}))
