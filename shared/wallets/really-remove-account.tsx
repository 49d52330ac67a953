/*
 * The second and last step of removing an account: it offers the secret key for copying and then
 * sends the deletion. The key is loaded as soon as the popup opens, and its state steers both
 * buttons. `useDialogCall` runs the deletion and supplies `waiting`, which also locks the popup,
 * and an error of its own, shown apart from a failure to load the key.
 */
import {Box, Button, ErrorBanner, Icon, LoadFailed, Text, useCopy} from '@/common-adapters'
import {createClearModals} from '@/constants/actions/route-tree'
import {createDeleteAccount} from '@/constants/actions/wallets'
import {localGetWalletAccountSecretKeyLocalRpcPromise} from '@/constants/protocol/stellar1'
import type {ScreenProps} from '@/constants/routes/route-table'
import {getAccount} from '@/constants/wallets/selectors'
import {styleSheetCreate} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import {useDialogCall} from '@/util/use-dialog-call'
import {useLoad} from '@/util/use-load'
import {WalletPopup} from './wallet-popup'

/** The last chance to save the key, without which the account can't be removed. */
export const ReallyRemoveAccountPopup = ({route}: ScreenProps<'reallyRemoveAccount'>) => {
  const {accountID} = route.params
  const styles = useStyles()
  const dispatch = useDispatch()
  // The route carries just the ID; the name is read from the store.
  const {name} = useSelector(state => getAccount(state, accountID))
  // The ID is also the load's key, so one account's secret can't show for another. If loading
  // fails, the banner's retry calls the same `reload`.
  const key = useLoad(() => localGetWalletAccountSecretKeyLocalRpcPromise({accountID}), accountID)
  const {copy, notice} = useCopy()
  // Clears all modals, not just this one, since the first question may still lie beneath it. It
  // serves both for leaving and as the callback of the deletion.
  const close = () => dispatch(createClearModals())
  const {error, submit, waiting} = useDialogCall(() => createDeleteAccount({accountID}), close)
  // 'Finish' stays disabled until the key has arrived, so a failed first load blocks the removal
  // until a retry succeeds. During the deletion 'Copy secret key' is disabled as well.
  return (
    <WalletPopup
      banner={
        <>
          {key.error && (
            <Box style={styles.failure}>
              <LoadFailed error={key.error} what="the secret key" onRetry={key.reload} />
            </Box>
          )}
          <ErrorBanner error={error} />
        </>
      }
      bottomButtons={
        <>
          <Button
            fullWidth
            disabled={waiting || !!key.error}
            label="Copy secret key"
            type="Wallet"
            waiting={key.loading}
            onClick={() => key.data && copy(key.data)}
          />
          <Button
            fullWidth
            disabled={!key.data}
            label="Finish"
            type="Dim"
            waiting={waiting}
            onClick={submit}
          />
        </>
      }
      containerStyle={styles.warning}
      isLocked={waiting}
      onExit={close}
    >
      <Icon type="icon-wallet-secret-key-64" />
      <Text center style={styles.text} type="Header">
        {'One last thing! Make sure you keep a copy of your secret key before removing\n'}
        <Text style={styles.text} type="HeaderItalic">{`${name}.`}</Text>
      </Text>
      <Text center style={styles.text} type="BodySmall">
        If you save this secret key, you can use it in other wallets outside Zarnith
      </Text>
      {notice}
    </WalletPopup>
  )
}

const useStyles = styleSheetCreate(colors => ({
  failure: {backgroundColor: colors.white},
  text: {color: colors.brown_75},
  warning: {backgroundColor: colors.yellow},
}))
