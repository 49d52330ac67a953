/*
 * Shows whether a proof has failed, is pending or is verified. The outcome is derived from two
 * values in the store and then picks the heading, the message and the icon's overlay from a table.
 * A platform's own message, where there is one, takes the place of the common one. The button and
 * the cancel link leave in the same way.
 */
import {Button, PlatformIcon, Text} from '@/common-adapters'
import {createBackToProfile} from '@/constants/actions/profile'
import {outcomeOf, type Platform, proofNotFound} from '@/constants/proofs'
import {useDispatch, useSelector} from '@/util/container'
import {ProofModal} from './modal'
import {ProvedName} from './proved-name'

/**
 * The keys are the outcomes that outcomeOf can give, and through keyof also those for which a
 * platform may have its own message. A failure has an empty message, so its heading has to say
 * enough alone.
 */
const outcomes = {
  failed: {heading: proofNotFound, message: '', overlay: 'icon-proof-broken'},
  pending: {
    heading: 'Your proof is pending.',
    message: 'Some proofs can take a few hours to recognize. Check back later.',
    overlay: 'icon-proof-pending',
  },
  verified: {
    heading: 'Verified!',
    message: 'Leave your proof up so other users can identify you!',
    overlay: 'icon-proof-success',
  },
} as const

/**
 * Holds exceptions only. A verified btc proof finds its own text here, while a pending one finds
 * nothing and falls back to the common message.
 */
const ownMessages: Partial<Record<Platform, Partial<Record<keyof typeof outcomes, string>>>> = {
  btc: {verified: 'Your Bitcoin address has now been signed onto your profile.'},
  dns: {pending: 'DNS proofs can take a few hours to recognize. Check back later.'},
  hackernews: {
    pending:
      'Hacker News caches its bios, so it might be a few hours before you can verify your proof. Check back later.',
  },
  zcash: {verified: 'Your Zcash address has now been signed onto your profile.'},
}

/** What has come of the proof. */
export const ConfirmOrPending = () => {
  const dispatch = useDispatch()
  const {platform, proofFound, proofStatus, username} = useSelector(({profile}) => profile)
  // Without a platform there is no icon or name to show. The hooks stand above this line because
  // React needs them to run in the same order on every render.
  if (!platform) return null
  const outcome = outcomeOf(proofFound, proofStatus)
  const {heading, message, overlay} = outcomes[outcome]
  const leave = () => dispatch(createBackToProfile())
  return (
    <ProofModal buttons={<Button fullWidth label="Reload profile" onClick={leave} />} onCancel={leave}>
      <Text center heading type="BodySemibold">
        {heading}
      </Text>
      <PlatformIcon overlay={overlay} platform={platform} />
      <ProvedName name={username} platform={platform} />
      <Text center type="Body">
        {ownMessages[platform]?.[outcome] ?? message}
      </Text>
      {platform === 'http' && (
        <Text center type="BodySmall">
          {`Note: ${username} doesn't load over https. If you get a real SSL certificate (not self-signed) in the future, please replace this proof with a fresh one.`}
        </Text>
      )}
    </ProofModal>
  )
}
