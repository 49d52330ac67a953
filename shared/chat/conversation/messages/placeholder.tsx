import {StyleSheet} from 'react-native'
import {Box, Placeholder} from '@/common-adapters'
import type {Ordinal} from '@/constants/chat'
import {WrapperMessage} from './wrapper'

/** A message whose content is still to come. Neighbours differ in length, as lines of text do. */
export const WrapperPlaceholder = ({ordinal}: {ordinal: Ordinal}) => (
  <WrapperMessage ordinal={ordinal}>
    <Box style={styles.line}>
      <Placeholder width={100 + ((ordinal * 16807) % 20) * 5} />
    </Box>
  </WrapperMessage>
)

const styles = StyleSheet.create({line: {height: 22, justifyContent: 'center'}})
