import {Box, ProgressIndicator, useTapPause, WebView} from '@/common-adapters'
import type {ConversationIDKey} from '@/constants/chat'
import {globalStyles, styleSheetCreate} from '@/styles'
import {useSelector} from '@/util/container'

const renderLoading = () => <ProgressIndicator style={globalStyles.fillAbsolute} />

/** The moving pictures that "/giphy" finds. The page is the service's, which also sends the one that is chosen. */
export const GiphySearch = ({conversationIDKey}: {conversationIDKey: ConversationIDKey}) => {
  const styles = useStyles()
  const isOpen = useSelector(state => state.chat2.giphyWindowMap.get(conversationIDKey))
  const galleryURL = useSelector(state => state.chat2.giphyResultMap.get(conversationIDKey)?.galleryUrl)
  const pause = useTapPause(galleryURL)
  if (!isOpen) return null
  return (
    // Without a view of its own, each pause would take the page out of an Android window and put it back.
    <Box collapsable={false} style={[styles.strip, pause]}>
      {galleryURL ? <WebView autoPlay renderLoading={renderLoading} url={galleryURL} /> : renderLoading()}
    </Box>
  )
}

const useStyles = styleSheetCreate(() => ({strip: {height: 80}}))
