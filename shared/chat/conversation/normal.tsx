import {useState} from 'react'
import {Banner, Box, KeyboardAvoidingView2, LoadingLine, useSafeAreaInsets} from '@/common-adapters'
import {
  type ConversationIDKey,
  getMeta,
  waitingKeyInboxSyncStarted,
  waitingKeyThreadLoad,
} from '@/constants/chat'
import {globalStyles} from '@/styles'
import {useAnyWaiting, useSelector} from '@/util/container'
import {MaxInputAreaContext} from './max-input-area'
import {ConversationList} from './thread'
import {ThreadLoadStatus} from './thread-load-status'

/** A conversation that can be read: its thread, and below it the input. */
export const NormalWrapper = ({conversationIDKey}: {conversationIDKey: ConversationIDKey}) => {
  const {bottom} = useSafeAreaInsets()
  const [height, setHeight] = useState(0)
  const isOffline = useSelector(state => getMeta(state, conversationIDKey).offline)
  const isLoading = useAnyWaiting(waitingKeyThreadLoad(conversationIDKey), waitingKeyInboxSyncStarted)
  return (
    <KeyboardAvoidingView2>
      <Box style={[globalStyles.flexOne, {paddingBottom: bottom}]}>
        {isOffline && (
          <Banner small color="grey">
            Couldn't load all chat messages due to network connectivity. Retrying...
          </Banner>
        )}
        <Box style={globalStyles.flexOne} onLayout={({nativeEvent}) => setHeight(nativeEvent.layout.height)}>
          <MaxInputAreaContext value={height}>
            <Box style={globalStyles.flexOne}>
              <ThreadLoadStatus conversationIDKey={conversationIDKey} />
              <ConversationList conversationIDKey={conversationIDKey} />
              {isLoading && <LoadingLine />}
            </Box>
          </MaxInputAreaContext>
        </Box>
      </Box>
    </KeyboardAvoidingView2>
  )
}
