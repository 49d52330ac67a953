import {useState} from 'react'
import {Banner, Box2, Button, Checkbox, ClickableBox, NewInput, ScrollView, Text} from '@/common-adapters'
import {globalMargins, globalStyles} from '@/styles'
import type {Wish} from '@/util/carry-out'
import {useCall} from '@/util/use-call'
import {useSecretTaps} from '../hooks'

interface FeedbackProps {
  /** The text to start with. */
  feedback?: string
  /** Asks for an address to answer to. */
  loggedOut: boolean
  /** The text is kept unless this succeeds. */
  onSendFeedback: (report: {feedback: string; sendLogs: boolean; sendMaxBytes: boolean}) => Wish
}

/** The form in which users tell what went wrong. It says itself how the sending has ended. */
export const Feedback = ({feedback = '', loggedOut, onSendFeedback}: FeedbackProps) => {
  const [text, setText] = useState(feedback)
  const [email, setEmail] = useState('')
  const [sendLogs, setSendLogs] = useState(true)
  const [isSent, setIsSent] = useState(false)
  const fullLogs = useSecretTaps('sending full logs')
  const {error, submit, waiting} = useCall(onSendFeedback, {
    onSuccess: () => {
      setText('')
      setIsSent(true)
    },
  })
  const send = () => {
    setIsSent(false)
    fullLogs.reset()
    submit({feedback: email ? `${text} (email: ${email} )` : text, sendLogs, sendMaxBytes: fullLogs.isOn})
  }
  return (
    <ScrollView contentContainerStyle={content} style={[globalStyles.flexOne, globalStyles.fullWidth]}>
      {isSent && (
        <Banner inline color="green">
          Thanks! Your feedback was sent.
        </Banner>
      )}
      <NewInput
        autoCorrect
        autoFocus
        multiline
        aria-label="Your feedback"
        autoCapitalize="sentences"
        disabled={waiting}
        placeholder="Please tell us what you were doing, your experience, or anything else we should know. Thanks!"
        rowsMax={4}
        rowsMin={4}
        textType="Body"
        value={text}
        onChangeText={setText}
      />
      {fullLogs.isOn && (
        <Banner inline color="green">
          next send will include full logs
        </Banner>
      )}
      <ClickableBox accessible={false} feedback={false} onClick={fullLogs.tap}>
        <Checkbox
          checked={sendLogs}
          label="Include your logs"
          labelSubtitle="This includes some private metadata info (e.g., file sizes, but not names or contents) but it will help the developers fix bugs more quickly."
          onCheck={setSendLogs}
        />
      </ClickableBox>
      {loggedOut && (
        <NewInput
          keyboardType="email-address"
          placeholder="Your email address"
          value={email}
          onChangeText={setEmail}
        />
      )}
      <Box2 direction="horizontal">
        <Button fullWidth label="Send" waiting={waiting} onClick={send} />
      </Box2>
      {error && <SendError error={error} />}
    </ScrollView>
  )
}

const getOtherErrorInfo = ({message: _message, name: _name, stack: _stack, ...others}: Error) => others

const SendError = ({error}: {error: Error}) => (
  <Box2 direction="vertical" gap="xtiny">
    <Text type="BodySmallError">Could not send log</Text>
    <Text selectable type="BodySmall">{`${error.name}: ${error.message}`}</Text>
    <Text type="BodySmallSemibold">Stack</Text>
    <Text selectable type="BodyTiny">
      {error.stack}
    </Text>
    <Text type="BodySmallSemibold">Error dump</Text>
    <Text selectable type="BodyTiny">
      {JSON.stringify(getOtherErrorInfo(error), null, 2)}
    </Text>
  </Box2>
)

const content = {gap: globalMargins.xsmall, padding: globalMargins.small}
