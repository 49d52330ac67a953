/*
 * Runs wallet actions through the joined reducer and looks at the resulting state. The cases cover
 * the reset, the currency a form opens with, outdated answers to form checks, and the merging of
 * payments.
 */
import {createResetStore} from '@/constants/actions/common'
import * as Wallets from '@/constants/actions/wallets'
import {unknownAccount} from '@/constants/wallets/accounts'
import {makeState} from '@/constants/wallets/state'
import type {Action} from '@/util/action'
import reducer from '.'

/**
 * Every call starts from a new state, so a scenario has to list all the actions it needs.
 */
const after = (...actions: ReadonlyArray<Action>) => actions.reduce(reducer, makeState())

const account = (accountID: string, code: string, isDefault: boolean) => ({
  ...unknownAccount,
  accountID,
  displayCurrency: {...unknownAccount.displayCurrency, code},
  isDefault,
})
/**
 * The default is 'b' and not the first account, so a fallback to USD can't come from list order.
 */
const received = Wallets.createAccountsReceived({
  accounts: [account('a', 'EUR', false), account('b', 'USD', true)],
})

test('the next user gets nothing but the static configuration', () => {
  const staticConfig = {noteLength: 500}
  expect(after(received, Wallets.createStaticConfigLoaded({staticConfig}), createResetStore())).toEqual({
    ...makeState(),
    staticConfig,
  })
})

// The rows go down the order of choice: the given currency beats that of account 'a', and an
// account that isn't known falls back to the default one.
test.each([
  [{currency: 'CHF', from: 'a'}, 'CHF'],
  [{from: 'a'}, 'EUR'],
  [{from: 'unknown'}, 'USD'],
])('the form for %j opens in %s, once the disclaimer is accepted', (given, currency) => {
  const open = Wallets.createOpenSendRequestForm(given)
  // Before the disclaimer is accepted, opening has no effect on the form.
  expect(after(received, open).building).toEqual(makeState().building)
  expect(
    after(received, Wallets.createWalletDisclaimerReceived({accepted: true}), open).building
  ).toMatchObject({
    ...given,
    currency,
  })
})

test('a check of the form counts only for the newest request, and until its field changes', () => {
  const answer = (forBuildCounter: number) =>
    Wallets.createBuiltPaymentReceived({build: {amountErrMsg: 'Too much', toErrMsg: 'Who?'}, forBuildCounter})
  // Two requests bring the counter to 2, so answer(1) is late and answer(2) is current.
  const asked = [Wallets.createBuildPayment(), Wallets.createBuildPayment()]
  expect(after(...asked, answer(1)).builtPayment.toErrMsg).toBe('')
  // The new recipient clears its own message in the answer, while the one about the amount stays.
  expect(after(...asked, answer(2), Wallets.createSetBuildingTo({to: 'bob'}))).toMatchObject({
    building: {to: 'bob'},
    builtPayment: {amountErrMsg: 'Too much', toErrMsg: ''},
  })
})

test('details add to a payment, and new pending ones replace the old', () => {
  const pending = (id: string) =>
    Wallets.createPendingPaymentsReceived({accountID: 'a', pending: [{id, section: 'pending'}]})
  // Each detail brings a different field of the same payment, so the result shows both only if
  // they are merged.
  const detail = (payment: {txID: string} | {worth: string}) =>
    Wallets.createPaymentDetailReceived({accountID: 'a', payment: {...payment, id: 'paid'}})
  const history = after(
    pending('old'),
    detail({txID: 'tx'}),
    detail({worth: '$1'}),
    pending('new')
  ).paymentsMap.get('a')
  // toMatchObject also compares the length of arrays, so a leftover 'old' would fail here. 'paid'
  // comes first because a Map keeps insertion order.
  expect([...(history?.values() ?? [])]).toMatchObject([{id: 'paid', txID: 'tx', worth: '$1'}, {id: 'new'}])
})
