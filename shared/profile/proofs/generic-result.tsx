/*
 * Shows how a proof on a described site has ended, judged by whether there is a sigID. No onCancel
 * is passed, so the header has no cancel link and the button leads back to the profile.
 */
import {Box, Button, Text} from '@/common-adapters'
import {createBackToProfile} from '@/constants/actions/profile'
import {useDispatch, useSelector} from '@/util/container'
import {BadgedSiteIcon} from '../site-icon'
import {ProofModal} from './modal'

export const GenericProofResult = () => {
  const dispatch = useDispatch()
  const {errorText, platformGenericParams: site, sigID, username} = useSelector(({profile}) => profile)
  const close = () => dispatch(createBackToProfile())
  return (
    <ProofModal buttons={<Button fullWidth label="Close and reload Profile" type="Dim" onClick={close} />}>
      <BadgedSiteIcon badge={sigID ? 'icon-proof-success' : 'icon-proof-broken'} set={site?.logoFull ?? []} />
      <Box>
        <Text center heading type="Body">
          {sigID ? 'You are provably' : errorText || 'Failed to verify proof'}
        </Text>
        {!!sigID && <Text center type="BodySemibold">{`${username}${site?.suffix ?? '@unknown'}`}</Text>}
      </Box>
    </ProofModal>
  )
}
