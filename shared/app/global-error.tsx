import {useState} from 'react'
import {Box2, Button, Icon, SafeAreaViewTop, ScrollView, Text} from '@/common-adapters'
import {createGlobalError} from '@/constants/actions/config'
import {getConversationName} from '@/constants/chat'
import {FailureElsewhere} from '@/constants/chat/failed-to'
import {niceError} from '@/engine/errors'
import {globalMargins, globalStyles, styleSheetCreate, useColors} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import {dispatchAll} from '@/util/listener'
import {openFeedback} from '@/util/open-feedback'

/** What to tell of it, and the same with all details. A failure in a conversation doesn't say in which. */
const useTexts = (error: Error) => {
  const details = `${error.message}\n\n${error.stack ?? ''}`
  const name = useSelector(
    state => error instanceof FailureElsewhere && getConversationName(state, error.conversationIDKey)
  )
  return name === false
    ? {details, text: niceError(error)}
    : {details: `${name}: ${details}`, text: `${name}: ${error.message}`}
}

/** Tells of what went wrong where nobody expected it. */
export const GlobalError = () => {
  const error = useSelector(({config}) => config.globalError)
  const loggedIn = useSelector(({config}) => config.loggedIn)
  const dispatch = useDispatch()
  const dismiss = () => dispatch(createGlobalError())
  const giveFeedback = () => {
    dismiss()
    dispatchAll(dispatch, openFeedback(loggedIn))
  }
  return error && <Banner error={error} onDismiss={dismiss} onFeedback={giveFeedback} />
}

interface BannerProps {
  error: Error
  onDismiss: () => void
  onFeedback: () => void
}

const Banner = ({error, onDismiss, onFeedback}: BannerProps) => {
  const colors = useColors()
  const styles = useStyles()
  // The next error begins small again.
  const [opened, setOpened] = useState<Error>()
  const {details, text} = useTexts(error)
  const isBig = opened === error
  return (
    <Box2 direction="vertical" style={[styles.banner, isBig && styles.big]}>
      <Box2 direction="vertical" style={styles.ground}>
        <SafeAreaViewTop style={styles.strip} />
        <Box2 direction="horizontal" role="alert" style={styles.summary}>
          <Text
            center
            negative
            type="BodySmallSemibold"
            style={globalStyles.flexOne}
            onClick={() => setOpened(error)}
          >
            {!isBig && <Icon color={colors.whiteOrWhite_75} sizeType="Tiny" type="iconfont-caret-right" />}
            {!isBig && '  '}
            An error occurred.
          </Text>
          <Icon color={colors.whiteOrWhite_75} fontSize={21} type="iconfont-close" onClick={onDismiss} />
        </Box2>
        <Box2 direction="vertical" gap="tiny" style={styles.feedback}>
          {!isBig && (
            <Text center negative lineClamp={3} type="BodySmall">
              {text}
            </Text>
          )}
          <Button fullWidth small label="Please tell us" type="Dim" onClick={onFeedback} />
        </Box2>
        {isBig && (
          <ScrollView contentContainerStyle={styles.details}>
            <Text selectable type="BodySmall" style={styles.detailsText}>
              {details}
            </Text>
          </ScrollView>
        )}
      </Box2>
    </Box2>
  )
}

const useStyles = styleSheetCreate(colors => ({
  banner: {
    // The black above it lets some of it through.
    backgroundColor: colors.white,
    left: 0,
    position: 'absolute',
    right: 0,
    top: 0,
  },
  big: {bottom: 0},
  details: {padding: globalMargins.small},
  detailsText: {color: colors.whiteOrWhite_75, fontSize: 14, lineHeight: 19},
  feedback: {padding: globalMargins.tiny, paddingTop: 0},
  ground: {backgroundColor: colors.blackOrBlack, flexShrink: 1, flexGrow: 1},
  strip: {backgroundColor: 'transparent'},
  summary: {minHeight: 40, paddingHorizontal: globalMargins.small},
}))
