import {Button, Text} from '@/common-adapters'
import {createFinishRevoking, createSubmitRevokeProof} from '@/constants/actions/profile'
import {isWebsite} from '@/constants/proofs'
import type {ScreenProps} from '@/constants/routes/route-table'
import {useDispatch} from '@/util/container'
import {useDialogCall} from '@/util/use-dialog-call'
import {useNavigate} from '@/util/use-navigate'
import {capitalize} from '@/util/words'
import {BadgedSiteIcon} from '../site-icon'
import {ProofModal} from './modal'
import {ProvedName} from './proved-name'

const nameOf = (platform: string) => {
  if (platform === 'btc') return 'Bitcoin address'
  if (isWebsite(platform)) return 'website'
  return `${platform === 'hackernews' ? 'Hacker News' : capitalize(platform)} identity`
}

export const Revoke = ({route}: ScreenProps<'profileRevoke'>) => {
  const {icon, kid, platform, platformHandle, proofId} = route.params
  const dispatch = useDispatch()
  const {close} = useNavigate()
  const isKey = platform === 'pgp'
  const {error, submit, waiting} = useDialogCall(
    () => createSubmitRevokeProof({kid: isKey ? kid : undefined, proofId}),
    () => dispatch(createFinishRevoking())
  )
  const buttons = (
    <>
      <Button
        fullWidth
        label={isKey ? 'Yes, drop it' : 'Yes, revoke it'}
        type="Danger"
        waiting={waiting}
        onClick={() => submit()}
      />
      <Button fullWidth disabled={waiting} label="Cancel" type="Dim" onClick={close} />
    </>
  )
  return (
    <ProofModal buttons={buttons} error={error?.message} isLocked={waiting} onCancel={close}>
      <BadgedSiteIcon badge="icon-proof-broken" set={icon} />
      <ProvedName isRevoked name={platformHandle} platform={platform} />
      <Text center type="Header">
        {isKey
          ? 'Are you sure you want to drop your PGP key'
          : `Are you sure you want to revoke your ${nameOf(platform)}?`}
      </Text>
      <Text center type="Body">
        You can add it again later, if you change your mind.
      </Text>
    </ProofModal>
  )
}
