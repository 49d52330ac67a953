/*
 * Draws one wallet account as a card: its name, ID and balance, its secret key, and the button
 * that leads to its removal. The key isn't part of the account passed in; `SecretKey` fetches it
 * by the account's ID and keeps it in its own state. Removal isn't done here either: the button
 * opens the `removeAccount` route with that ID.
 */
import {useState} from 'react'
import {Box2, Button, CopyText, Text} from '@/common-adapters'
import {localGetWalletAccountSecretKeyLocalRpcPromise} from '@/constants/protocol/stellar1'
import type {WalletAccount} from '@/constants/wallets/accounts'
import type {AccountID} from '@/constants/wallets/ids'
import {globalMargins, globalStyles, styleSheetCreate} from '@/styles'
import {useRPC} from '@/util/container'
import {useNavigate} from '@/util/use-navigate'

/** The key is fetched when it is asked for, and held here alone, until it has been copied. */
const SecretKey = ({accountID}: {accountID: AccountID}) => {
  const getKey = useRPC(localGetWalletAccountSecretKeyLocalRpcPromise)
  // Error and key share one state, so each outcome replaces the other and the two never show
  // together.
  const [{error, key}, setFetched] = useState<{error?: Error; key?: string}>({})
  const forget = () => setFetched({})
  const load = () => {
    // Clears the last outcome first, so that an earlier error or key doesn't stand while the new
    // request runs.
    forget()
    getKey(
      [{accountID}],
      key => setFetched({key}),
      error => setFetched({error})
    )
  }
  // CopyText is given `load` to fetch the text and `forget` to run on copying. After a copy `key`
  // is undefined again, so showing it anew takes another fetch.
  return (
    <>
      <CopyText
        hasFailed={!!error}
        hideOnCopy
        multiline
        withReveal
        loadText={load}
        placeholderText="fetching and decrypting secret key..."
        text={key}
        onCopy={forget}
      />
      {error && <Text type="BodySmallError">{`Error: ${error.message}`}</Text>}
    </>
  )
}

export const AccountRow = ({account}: {account: WalletAccount}) => {
  const styles = useStyles()
  const {open} = useNavigate()
  // `deviceReadOnly` replaces the key with an explanation, and either it or `isDefault` disables
  // removal. A default account says so on the button itself; one that is merely read-only keeps
  // the label 'Remove account' and gets its reason in the text above.
  const {accountID, balanceDescription, deviceReadOnly, isDefault, name} = account
  return (
    <Box2 direction="vertical" gap="xsmall" role="group" style={styles.card}>
      <Box2 direction="vertical" gap="xxtiny">
        <Text type="BodyBold">{isDefault ? `${name} (default)` : name}</Text>
        <Text selectable lineClamp={1} type="BodySmall">{`ID: ${accountID}`}</Text>
        <Text lineClamp={1} type="Body">
          {'Balance: '}
          <Text type="BodyBold">{balanceDescription}</Text>
        </Text>
      </Box2>
      <Box2 direction="vertical" gap="xtiny">
        <Text type="BodySmallSemibold">Secret key</Text>
        {deviceReadOnly ? (
          <Text type="BodySmall">
            You can only view your secret key on mobile devices because this is a mobile-only account.
          </Text>
        ) : (
          <SecretKey accountID={accountID} />
        )}
      </Box2>
      {deviceReadOnly && !isDefault && (
        <Text type="BodySmall">
          It can be removed only where its secret key can be copied first, or its money would be lost.
        </Text>
      )}
      <Button
        small
        disabled={isDefault || deviceReadOnly}
        label={isDefault ? "Can't remove default" : 'Remove account'}
        style={styles.remove}
        type="Danger"
        onClick={() => open({props: {accountID}, selected: 'removeAccount'})}
      />
    </Box2>
  )
}

const useStyles = styleSheetCreate(colors => ({
  card: {...globalStyles.rounded, borderColor: colors.black_10, borderWidth: 1, padding: globalMargins.small},
  remove: {alignSelf: 'flex-end'},
}))
