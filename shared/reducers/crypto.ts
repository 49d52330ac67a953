/*
 * Reduces one record per crypto operation, holding its input, output, messages and progress, plus
 * the recipients and options of encryption. outputValid tells whether the output still belongs to
 * the present input and settings, so edits lower it and a success sets it by comparing inputs.
 * Progress counts bytes until both numbers are equal, when the record goes idle with status
 * 'pending', as it does when the work is reported done. Resetting one operation puts back its
 * initial record and leaves the others.
 */
import {type CryptoOperationState, makeAddressing, makeState} from '@/constants/crypto/state'
import {type HiddenString, noText} from '@/util/hidden-string'
import {makeReducer} from '@/util/make-reducer'
import {teamBuilderReducerCreator} from './team-building'

const initialState = makeState()

type Change = Partial<CryptoOperationState>

const noBytes: Change = {bytesComplete: 0, bytesTotal: 0}
const idle: Change = {...noBytes, inProgress: false}
const noMessages: Change = {errorMessage: noText, warningMessage: noText}
/**
 * Leaves outputValid and inProgress alone; callers decide those.
 */
const noOutput: Change = {
  ...noBytes,
  output: noText,
  outputSenderFullname: undefined,
  outputSenderUsername: undefined,
  outputStatus: undefined,
}

/**
 * Later changes override earlier ones, so callers put resets first and the values to keep last.
 */
const change = (record: CryptoOperationState, ...changes: ReadonlyArray<Change>) => {
  Object.assign(record, ...changes)
}

/** The user may have gone on typing while it was worked on. */
const isStillInput = (text: HiddenString, {input}: CryptoOperationState) =>
  text.stringValue() === input.stringValue()

export default makeReducer(initialState, {
  'common:resetStore': () => initialState,
  'crypto:clearInput': (draft, {payload: {operation}}) =>
    change(draft[operation], noMessages, noOutput, {input: noText, outputValid: true}),
  'crypto:clearRecipients': ({encrypt}) => {
    const {sign} = encrypt.options
    Object.assign(encrypt, makeAddressing())
    // Whoever wanted to stay unnamed still does.
    encrypt.options.sign = sign
    change(encrypt, noMessages, noOutput, {outputValid: false})
  },
  'crypto:onOperationError': (draft, {payload: {errorMessage, operation}}) =>
    change(draft[operation], idle, {errorMessage, output: noText, outputStatus: 'error'}),
  'crypto:onOperationSuccess': (draft, {payload: {input, operation, ...result}}) => {
    const record = draft[operation]
    change(record, idle)
    // The user may have copied the earlier result, which is as good.
    if (record.outputValid && record.outputStatus === 'success') return
    const outputValid = isStillInput(input, record)
    // noOutput comes first to clear sender fields that this result lacks, and the literal last so
    // that it wins over the result. A warning is kept only if the input it speaks of is unchanged.
    change(record, noOutput, result, {
      errorMessage: noText,
      outputStatus: 'success',
      outputValid,
      warningMessage: (outputValid && result.warningMessage) || noText,
    })
  },
  'crypto:resetOperation': (_draft, {payload: {operation}}, stored) => ({
    ...stored,
    [operation]: initialState[operation],
  }),
  'crypto:setEncryptOptions': ({encrypt}, {payload: {hideIncludeSelf, options}}) => {
    encrypt.options = {...encrypt.options, ...options}
    encrypt.outputValid = false
    // Done after the merge, so that includeSelf ends up false even if the options asked for true.
    if (!hideIncludeSelf) return
    encrypt.meta.hideIncludeSelf = true
    encrypt.options.includeSelf = false
  },
  'crypto:setInput': (draft, {payload: {operation, value}}) => {
    const record = draft[operation]
    // Compared before the input is replaced. Setting the same text again keeps a valid output
    // valid, but typing back to an earlier text does not revive one.
    const outputValid = record.outputValid && isStillInput(value, record)
    change(record, noMessages, {input: value, outputValid})
  },
  'crypto:setRecipients': ({encrypt}, {payload: {hasSBS, recipients}}) => {
    if (encrypt.recipients.length === 0 && recipients.length > 0)
      encrypt.meta = {...encrypt.meta, hasRecipients: true, hasSBS}
    // A list with hasSBS switches signing on, and a later one without it does not switch it off.
    if (hasSBS) encrypt.options.sign = true
    encrypt.outputValid = false
    encrypt.recipients = recipients
  },
  'crypto:tarnwrapDone': (draft, {payload: {operation}}) =>
    change(draft[operation], idle, {outputStatus: 'pending', outputValid: false}),
  'crypto:tarnwrapProgress': (draft, {payload: {bytesComplete, bytesTotal, operation}}) =>
    bytesComplete === bytesTotal
      ? change(draft[operation], idle, {outputStatus: 'pending'})
      : change(draft[operation], {bytesComplete, bytesTotal, inProgress: true}),
  'crypto:tarnwrapStart': (draft, {payload: {operation}}) => change(draft[operation], {inProgress: true}),
  ...teamBuilderReducerCreator('crypto'),
})
