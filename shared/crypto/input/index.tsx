/*
 * Builds the input screens for the four text operations from one shared InputScreen. Typed text
 * goes to the store with every change and comes back as the field's value; the button then
 * dispatches only the operation's name, not the text. Messages from the store appear in banners at
 * the top. Encrypting alone adds recipients and options.
 */
import {type ReactNode, useEffect} from 'react'
import {Banner, Box2, ErrorBanner, PlainInput, ScrollView, WaitingButton} from '@/common-adapters'
import {createResetOperation, createRunTextOperation, createSetInput} from '@/constants/actions/crypto'
import {infoMessage, makesMessage, stringWaitingKey} from '@/constants/crypto/operations'
import {globalMargins, globalStyles, padding, styleSheetCreate, useColors} from '@/styles'
import {useDispatch} from '@/util/container'
import {HiddenString} from '@/util/hidden-string'
import {capitalize} from '@/util/words'
import {type OperationProps, useOperation} from '../use-operation'
import {EncryptOptions} from './encrypt-options'
import {Recipients} from './recipients'

/**
 * An error and a warning can show together; the grey hint appears only when there is neither.
 */
const OperationBanner = ({operation}: OperationProps) => {
  const {errorMessage, warningMessage} = useOperation(operation)
  // The texts are unwrapped before they are tested, because a HiddenString is an object and so
  // truthy even when its text is empty.
  const [error, warning] = [errorMessage.stringValue(), warningMessage.stringValue()]
  return (
    <Box2 noShrink direction="vertical">
      <ErrorBanner error={error} />
      {!!warning && <Banner color="yellow">{warning}</Banner>}
      {!error && !warning && <Banner color="grey">{infoMessage[operation]}</Banner>}
    </Box2>
  )
}

/**
 * The text is wrapped in a HiddenString before it enters an action, and unwrapped only for
 * display.
 */
const Input = ({operation}: OperationProps) => {
  const colors = useColors()
  const dispatch = useDispatch()
  const {input} = useOperation(operation)
  return (
    <PlainInput
      autoFocus
      multiline
      padding="small"
      rowsMin={6}
      placeholder={`Enter text to ${operation}`}
      style={{color: colors.black}}
      textType={makesMessage(operation) ? 'Body' : 'Terminal'}
      value={input.stringValue()}
      onChangeText={text => dispatch(createSetInput({operation, value: new HiddenString(text)}))}
    />
  )
}

interface Props extends OperationProps {
  aboveButton?: ReactNode
  aboveText?: ReactNode
}

/**
 * The bar stands outside the ScrollView, so the button doesn't scroll away with a long text.
 */
const InputScreen = ({aboveButton, aboveText, operation}: Props) => {
  const styles = useStyles()
  const dispatch = useDispatch()
  // The reset is the effect's cleanup, so it runs on leaving the screen and not on opening it.
  // Should the operation change while mounted, the old one is reset. The void keeps the dispatch
  // result from being returned.
  useEffect(() => () => void dispatch(createResetOperation({operation})), [dispatch, operation])
  return (
    <>
      <ScrollView contentContainerStyle={styles.page} style={globalStyles.flexOne}>
        <OperationBanner operation={operation} />
        {aboveText}
        <Input operation={operation} />
      </ScrollView>
      <Box2 noShrink direction="vertical" gap="xtiny" style={styles.bar}>
        {aboveButton}
        <WaitingButton
          fullWidth
          label={capitalize(operation)}
          waitingKey={stringWaitingKey(operation)}
          onClick={() => dispatch(createRunTextOperation({operation}))}
        />
      </Box2>
    </>
  )
}

/**
 * The extras are passed in as elements, so InputScreen needs no special case for encrypting.
 */
export const EncryptInput = () => (
  <InputScreen aboveButton={<EncryptOptions />} aboveText={<Recipients />} operation="encrypt" />
)
export const DecryptInput = () => <InputScreen operation="decrypt" />
export const SignInput = () => <InputScreen operation="sign" />
export const VerifyInput = () => <InputScreen operation="verify" />

const useStyles = styleSheetCreate(colors => ({
  bar: {backgroundColor: colors.blueGrey, ...padding(globalMargins.xsmall, globalMargins.small)},
  // Above a keyboard there may be too little room for all of it.
  page: {flexGrow: 1},
}))
