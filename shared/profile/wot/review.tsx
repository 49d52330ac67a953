import {useState} from 'react'
import {Box2, Button, Checkbox, Text} from '@/common-adapters'
import {createWotVouchSetError} from '@/constants/actions/profile'
import {createWotReact} from '@/constants/actions/users'
import {WotReactionType} from '@/constants/protocol/zarnith1/enums'
import type {ScreenProps} from '@/constants/routes/route-table'
import {getDetails} from '@/constants/tracker'
import {wotReactWaitingKey} from '@/constants/users'
import {useAnyWaiting, useDispatch, useSelector} from '@/util/container'
import {Barred, Heading, ProofSingle, Verification, verificationColor, WotModal} from './parts'

/** The user accepts or rejects what somebody has vouched for them. */
export const Review = ({route}: ScreenProps<'profileWotReview'>) => {
  const {sigID} = route.params
  const dispatch = useDispatch()
  const you = useSelector(({config}) => config.username)
  const entry = useSelector(root =>
    getDetails(root, you).webOfTrustEntries.find(({proofID}) => proofID === sigID)
  )
  const isWaiting = useAnyWaiting(wotReactWaitingKey)
  const [pressed, setPressed] = useState<'accept' | 'reject'>()
  const [knowsHow, setKnowsHow] = useState(false)
  const [agrees, setAgrees] = useState(false)
  if (!entry)
    return (
      <WotModal error="Statement not found." footer={null} title="Review claim">
        {null}
      </WotModal>
    )

  const {attestation, attestingUser: voucher, otherText, proofs, verificationType} = entry
  const answer = (reaction: 'accept' | 'reject', isPossible = true) => ({
    disabled: !isPossible || (isWaiting && pressed !== reaction),
    onClick: () => {
      setPressed(reaction)
      dispatch(createWotReact({fromModal: true, reaction: WotReactionType[reaction], sigID, voucher}))
    },
    waiting: isWaiting && pressed === reaction,
  })
  const footer = (
    <Box2 fullWidth direction="vertical" gap="tiny">
      <Button
        fullWidth
        disabled={isWaiting}
        label="No, propose edits"
        mode="Secondary"
        onClick={() => dispatch(createWotVouchSetError({error: 'proposing edits not implemented'}))}
      />
      <Button fullWidth label="No, reject" mode="Secondary" type="Danger" {...answer('reject')} />
    </Box2>
  )
  return (
    <WotModal footer={footer} title="Review claim">
      <Heading after="wrote about you:" before="Review what" username={voucher} />
      <Barred color={verificationColor(verificationType)}>
        {verificationType === 'other' ? (
          <Text type="Body">{otherText}</Text>
        ) : (
          <Verification name={you} type={verificationType} />
        )}
        {proofs?.map(proof => (
          <ProofSingle key={`${proof.type}:${proof.value}`} proof={proof} />
        ))}
      </Barred>
      <Checkbox checked={knowsHow} label="This is true" onCheck={setKnowsHow} />
      <Barred color="blueLight">
        <Text type="Body">{attestation}</Text>
      </Barred>
      <Checkbox checked={agrees} label="This is entirely true" onCheck={setAgrees} />
      <Button fullWidth label="Accept" type="Success" {...answer('accept', knowsHow && agrees)} />
    </WotModal>
  )
}
