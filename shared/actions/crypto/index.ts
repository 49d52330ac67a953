/*
 * Connects the crypto actions with the service. A request to run goes through `latest` to `run`,
 * which ends in a success or an error action, and a success leads on to the output screen. Notices
 * about a running operation are translated into actions of their own, and the people picked in
 * team building become recipients. The listeners answer by returning actions; false or undefined
 * means that there is nothing to do.
 */
import {
  createClearInput,
  createOnOperationError,
  createOnOperationSuccess,
  createSetEncryptOptions,
  createSetRecipients,
  createTarnwrapDone,
  createTarnwrapProgress,
  createTarnwrapStart,
} from '@/constants/actions/crypto'
import {createNavigateAppend} from '@/constants/actions/route-tree'
import {getStatusCodeMessage} from '@/constants/crypto/messages'
import {type Operation, outputRoute, stringWaitingKey} from '@/constants/crypto/operations'
import type {TarnwrapReport} from '@/constants/protocol/calls/crypto'
import {TarnwrapOperationType} from '@/constants/protocol/zarnith1'
import type {TeamBuildingUser} from '@/constants/team-building'
import {toRPCError} from '@/engine/errors'
import logger from '@/engine/logger'
import type {RootState} from '@/reducers'
import type {Action} from '@/util/action'
import {HiddenString} from '@/util/hidden-string'
import {latestOnly} from '@/util/latest-only'
import {type ListenerHandler, listenAction} from '@/util/listener'
import {commonListenActions, filterForNs} from '../team-building'
import {untilBack} from '../until'
import {calls} from './calls'

const run = async (state: RootState, operation: Operation) => {
  // Taken from the state as it was when the run was asked for. It travels with the result, so that
  // an output for an older text can be told from one for the text now typed.
  const {input} = state.crypto[operation]
  try {
    const result = await calls[operation](input.stringValue(), stringWaitingKey(operation), state)
    return createOnOperationSuccess({...result, input, operation})
  } catch (thrown) {
    const error = toRPCError(thrown)
    // Its words may quote the text.
    logger.error(`Couldn't ${operation}: status ${error.code}`)
    // The user is shown a text chosen by status code and operation, wrapped like the input itself
    // to keep it out of plain sight in the action.
    const errorMessage = new HiddenString(getStatusCodeMessage(error, operation))
    return createOnOperationError({errorMessage, operation})
  }
}

const assertionOf = ({serviceId, username}: TeamBuildingUser) => {
  if (serviceId === 'zarnith') return username
  return serviceId === 'email' ? `[${username}]@email` : `${username.replace(/^\+/, '')}@${serviceId}`
}

/**
 * If the users have picked themselves, including them once more would be redundant, so that option
 * is hidden. One pick from another service is enough to leave the option alone: alice with an
 * email address gives hasSBS true and sets the recipients only.
 */
const onSetRecipients: ListenerHandler<'team-building:finishedTeamBuilding'> = ({config}, {payload}) => {
  const recipients = payload.users.map(assertionOf)
  const hasSBS = payload.users.some(({serviceId}) => serviceId !== 'zarnith')
  return [
    !hasSBS &&
      recipients.includes(config.username) &&
      createSetEncryptOptions({hideIncludeSelf: true, options: {}}),
    createSetRecipients({hasSBS, recipients}),
  ]
}

/** Nothing for an operation that this client doesn't know. */
const reported = <Report extends TarnwrapReport>(
  {filename: _, opType, ...counts}: Report,
  create: (payload: Omit<Report, keyof TarnwrapReport> & {operation: Operation}) => Action
) => {
  // The service sends the operation as a number. The type is widened on purpose, since a number
  // that the enum lacks gives undefined, and then no action is created.
  const operation: Operation | undefined = TarnwrapOperationType[opType]
  return operation && create({...counts, operation})
}

/** Encrypting, decrypting, signing and verifying text. */
export const initCrypto = () => {
  // Emptying the field clears the operation; any other text returns false and adds no action here.
  listenAction(
    'crypto:setInput',
    (_state, {payload: {operation, value}}) => !value.stringValue() && createClearInput({operation})
  )

  // A reset takes the place of the run, whose result then goes nowhere.
  const latest = latestOnly<Operation>()
  // Both actions share one `latest`, with the operation as its key. A reset of sign therefore
  // supersedes a run of sign, while a run of encrypt goes on undisturbed. Listening to the run
  // alone would let a late result reopen a screen that has been left.
  listenAction(
    ['crypto:runTextOperation', 'crypto:resetOperation'],
    (state, {payload: {operation}, type}, api) =>
      latest(api, async () => type === 'crypto:runTextOperation' && run(state, operation), operation)
  )
  // Opening the screen is kept apart from the run, so the result is in the store before untilBack
  // is waited for.
  listenAction('crypto:onOperationSuccess', async (_state, {payload: {operation}}, api) => {
    await untilBack(api)
    return createNavigateAppend({path: [outputRoute(operation)]})
  })

  listenAction('engine-gen:zarnith1NotifyTarnwrapTarnwrapOperationStart', (_state, {payload}) =>
    reported(payload.params, createTarnwrapStart)
  )
  listenAction('engine-gen:zarnith1NotifyTarnwrapTarnwrapOperationProgress', (_state, {payload}) =>
    reported(payload.params, createTarnwrapProgress)
  )
  listenAction('engine-gen:zarnith1NotifyTarnwrapTarnwrapOperationDone', (_state, {payload}) =>
    reported(payload.params, createTarnwrapDone)
  )

  commonListenActions('crypto')
  // Team building serves other namespaces as well, so the filter lets through the results meant
  // for crypto.
  listenAction('team-building:finishedTeamBuilding', filterForNs('crypto', onSetRecipients))
}
