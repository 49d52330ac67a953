/*
 * Sends the user to the desktop app for creating a PGP key. It reads nothing from the store, and
 * the button and the cancel link both just close it.
 */
import {Button, PlatformIcon, Text} from '@/common-adapters'
import {useNavigate} from '@/util/use-navigate'
import {ProofModal} from './modal'

export const NoPGPView = () => {
  const {close} = useNavigate()
  return (
    <ProofModal buttons={<Button fullWidth label="Cancel" type="Dim" onClick={close} />} onCancel={close}>
      <PlatformIcon overlay="icon-proof-unfinished" platform="pgp" />
      <Text center type="Header">
        Add a PGP key
      </Text>
      <Text center type="Body">
        For now, please use our desktop app to create PGP keys.
      </Text>
    </ProofModal>
  )
}
