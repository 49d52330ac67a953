import {useState} from 'react'
import {Button, Checkbox, LabeledInput, RadioButton, Text, WaitingButton} from '@/common-adapters'
import {createWotVouch} from '@/constants/actions/profile'
import {
  choosableWotVerificationTypes,
  type WotVerificationType,
  wotAuthorWaitingKey,
} from '@/constants/profile'
import type {ScreenProps} from '@/constants/routes/route-table'
import {byPriority, getDetails} from '@/constants/tracker'
import {useDispatch, useSelector} from '@/util/container'
import {useNavigate} from '@/util/use-navigate'
import {useTicks} from '@/util/use-ticks'
import {Barred, Heading, ProofSingle, Verification, verificationColor, WotModal} from './parts'

/** How the user knows that the account is this person's. */
export const Question1 = ({route}: ScreenProps<'profileWotAuthor'>) => {
  const {guiID, username} = route.params
  const {open} = useNavigate()
  const details = useSelector(root => getDetails(root, username))
  const offered = byPriority(details.assertions).filter(({state, wotProof}) => wotProof && state === 'valid')
  const [chosen, setChosen] = useState<WotVerificationType>('in_person')
  const {setTicked, ticked, toggle} = useTicks()
  const [text, setText] = useState('')
  const choose = (type: WotVerificationType) => {
    setChosen(type)
    if (type !== 'proofs') setTicked([])
  }
  const tick = (key: string) => {
    setChosen('proofs')
    toggle(key)
  }
  const proofs = offered.flatMap(({assertionKey, wotProof}) =>
    wotProof && ticked.includes(assertionKey) ? [wotProof] : []
  )
  const question1Answer = {otherText: chosen === 'other' ? text : '', proofs, verificationType: chosen}
  return (
    <WotModal
      error={details.username !== username && `Proofs not loaded: ${details.username} != ${username}`}
      footer={
        <Button
          fullWidth
          disabled={(chosen === 'other' && !text) || (chosen === 'proofs' && !proofs.length)}
          label="Continue"
          onClick={() => open({props: {guiID, question1Answer, username}, selected: 'profileWotAuthorQ2'})}
        />
      }
    >
      <Heading after="is the person you think they are?" before="How do you know" username={username} />
      {choosableWotVerificationTypes
        .filter(type => type !== 'proofs' || offered.length)
        .map(type => (
          <Barred key={type} color={verificationColor(type)}>
            <RadioButton
              label={<Verification name={username} type={type} />}
              selected={type === chosen}
              onSelect={() => choose(type)}
            />
            {type === 'proofs' &&
              offered.map(proof => (
                <Checkbox
                  key={proof.assertionKey}
                  checked={ticked.includes(proof.assertionKey)}
                  labelComponent={<ProofSingle proof={proof} />}
                  onCheck={() => tick(proof.assertionKey)}
                />
              ))}
          </Barred>
        ))}
      {chosen === 'other' && (
        <LabeledInput
          autoFocus
          maxLength={90}
          placeholder="Specify (required)"
          value={text}
          onChangeText={setText}
        />
      )}
    </WotModal>
  )
}

/** The claim in the user's own words. */
export const Question2 = ({route}: ScreenProps<'profileWotAuthorQ2'>) => {
  const {guiID, question1Answer, username} = route.params
  const dispatch = useDispatch()
  const {close} = useNavigate()
  const [statement, setStatement] = useState('')
  const submit = () => dispatch(createWotVouch({...question1Answer, guiID, statement, username}))
  return (
    <WotModal
      footer={
        <WaitingButton
          fullWidth
          disabled={!statement}
          label="Submit"
          waitingKey={wotAuthorWaitingKey}
          onClick={submit}
        />
      }
      onBack={close}
    >
      <Heading after="outside of Zarnith?" before="How do you know" username={username} />
      <LabeledInput
        multiline
        hoverPlaceholder="Write how you met them and what experiences you shared with them."
        maxLength={700}
        placeholder="Your claim"
        rowsMin={9}
        value={statement}
        onChangeText={setStatement}
      />
      <Text type="BodySmall">
        {username} will be able to approve or suggest edits to what you’ve written.
      </Text>
    </WotModal>
  )
}
