/*
 * Shows a PDF in a web view, with its title above and a button to share it. An error from the view
 * replaces it with a sentence, but sharing stays possible, as it needs just the address. Without
 * an address there is neither view nor button.
 */
import {useState} from 'react'
import {HeaderHocWrapper, ProgressIndicator, Text, WebView} from '@/common-adapters'
import {createShowShareActionSheet} from '@/constants/actions/config'
import type {ScreenProps} from '@/constants/routes/route-table'
import {globalMargins, globalStyles} from '@/styles'
import {useDispatch} from '@/util/container'
import {useNavigate} from '@/util/use-navigate'
import {asAttachment} from '../messages/attachment/state'

export const ChatPDF = ({route: {params}}: ScreenProps<'chatPDF'>) => {
  const {url} = params
  // The heading falls back from title to file name to 'PDF', also past empty strings.
  const {fileName, title} = asAttachment(params.message)
  const dispatch = useDispatch()
  const {close} = useNavigate()
  // Nothing sets it back, so after an error the view returns only when the screen is opened anew.
  const [error, setError] = useState('')
  const share = () => dispatch(createShowShareActionSheet({filePath: url, mimeType: 'application/pdf'}))
  return (
    <HeaderHocWrapper
      rightActions={url ? [{icon: 'iconfont-share', label: 'Share', onPress: share}] : []}
      title={title || fileName || 'PDF'}
      onBack={close}
    >
      {url && !error ? (
        <WebView
          pinnedURLMode
          renderLoading={() => <ProgressIndicator style={globalStyles.fillAbsolute} />}
          style={{margin: globalMargins.xtiny}}
          url={url}
          onError={setError}
        />
      ) : (
        <Text center style={{padding: globalMargins.small}} type="BodySmallError">
          {`Can't load this file ${error}`}
        </Text>
      )}
    </HeaderHocWrapper>
  )
}
