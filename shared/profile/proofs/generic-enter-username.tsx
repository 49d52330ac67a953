/*
 * Takes the user through a proof on a site whose texts and logos come from the store. The stage
 * depends on platformGenericURL: without it the account is typed and submitted, and with it the
 * account is shown as unreachable while the button opens that URL for authorization.
 */
import {Box, Button, ErrorLine, Text} from '@/common-adapters'
import {makeProveGenericParams} from '@/constants/proofs'
import {useSelector} from '@/util/container'
import {openWebURL} from '@/util/open-url'
import {BadgedSiteIcon} from '../site-icon'
import {AccountInput, UnreachableAccount} from './generic-account'
import {ProofModal, useCancelProof} from './modal'
import {useNameField} from './use-name-field'

/**
 * Used while the store has no params, so that the page can render with a labelled button.
 */
const noParams = makeProveGenericParams({buttonLabel: 'Submit'})

/** Asks for the account on a site that the service describes, and waits while the user authorizes the proof there. */
export const GenericEnterUsername = () => {
  const {
    errorText,
    platformGenericParams: site = noParams,
    platformGenericURL: url,
    username,
  } = useSelector(({profile}) => profile)
  const cancel = useCancelProof()
  const {button, input} = useNameField()
  // Replaces the field's button props as a whole, so their waiting state no longer holds back the
  // button once there is a URL to open.
  const action = url ? {onClick: () => openWebURL(url)} : button
  return (
    <ProofModal
      buttons={<Button fullWidth label={site.buttonLabel} type="Success" {...action} />}
      warning={url && `You need to authorize your proof on ${site.title}.`}
      onCancel={cancel}
    >
      <BadgedSiteIcon badge={url ? 'icon-proof-broken' : 'icon-proof-unfinished'} set={site.logoFull} />
      <Box>
        <Text center heading type="BodySemibold">
          {site.title}
        </Text>
        <Text center type="BodySmall">
          {site.subtext}
        </Text>
      </Box>
      {url ? (
        <UnreachableAccount site={site} username={username} />
      ) : (
        <AccountInput {...input} error={!!errorText} site={site} />
      )}
      <ErrorLine error={errorText} />
    </ProofModal>
  )
}

// A swipe back would bypass useCancelProof, which also gives up the proof.
GenericEnterUsername.navigationOptions = {gestureEnabled: false}
