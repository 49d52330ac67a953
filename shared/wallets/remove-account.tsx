/*
 * Asks whether an account should really be removed, showing its name and balance. Nothing is
 * deleted here: agreeing leads on to the popup that offers the secret key.
 */
import {Box2, Button, Icon, Text} from '@/common-adapters'
import type {ScreenProps} from '@/constants/routes/route-table'
import {getAccount} from '@/constants/wallets/selectors'
import {useSelector} from '@/util/container'
import {useNavigate} from '@/util/use-navigate'
import {WalletPopup} from './wallet-popup'

export const RemoveAccountPopup = ({route: {params}}: ScreenProps<'removeAccount'>) => {
  // This `close` takes away this popup alone, whereas the next step's clears every modal.
  const {close, open} = useNavigate()
  const {balanceDescription, name} = useSelector(state => getAccount(state, params.accountID))
  // Passes its own params on unchanged, so both steps concern the same account. While this popup
  // is covered, `open` does nothing, so a second tap adds no second copy.
  const goOn = () => open({props: params, selected: 'reallyRemoveAccount'})
  return (
    <WalletPopup
      bottomButtons={
        <>
          <Button fullWidth label="Yes, remove" type="Danger" onClick={goOn} />
          <Button fullWidth label="Cancel" type="Dim" onClick={close} />
        </>
      }
      onExit={close}
    >
      <Icon type="icon-wallet-remove-64" />
      <Text center type="Header">
        {'This removes\n'}
        <Text type="HeaderItalic">{name}</Text>
        {'\nfrom Zarnith, but you can still use it elsewhere if you save the private key.'}
      </Text>
      <Box2 alignItems="center" direction="vertical">
        <Text type="BodySmall">Balance:</Text>
        <Text type="BodySmallExtrabold">{balanceDescription}</Text>
      </Box2>
    </WalletPopup>
  )
}
