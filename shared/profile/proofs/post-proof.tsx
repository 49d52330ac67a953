/*
 * Guides the user through posting a proof and then has it checked. postingOf turns the platform,
 * the name and the proof text into instructions, links and, for some, a form to open. With a form,
 * the check is offered once the form has been opened; without one, it is there at once. A failed
 * check comes back as errorText from the store.
 */
import {useState} from 'react'
import {Box2, Button, CopyableText, PlatformIcon, Text, WaitingButton} from '@/common-adapters'
import {createCheckProof} from '@/constants/actions/profile'
import {waitingKey} from '@/constants/profile'
import {useDispatch, useSelector} from '@/util/container'
import {openWebURL} from '@/util/open-url'
import {ProofModal, useCancelProof} from './modal'
import {postingOf} from './postings'
import {ProvedName} from './proved-name'

/** Tells where to post the proof, and then has it looked for. */
export const PostProof = () => {
  const dispatch = useDispatch()
  const cancel = useCancelProof()
  const {errorText, platform, proofText, username} = useSelector(({profile}) => profile)
  // Holds the proof text for which the form was opened, not a mere flag, so a new proof text puts
  // the page back to its first stage without any reset.
  const [openedFor, setOpenedFor] = useState<string>()
  const posting = platform && postingOf(platform, username, proofText)
  // Covers both a missing platform and one for which there is no posting.
  if (!posting) return null

  const {form, instructions, isPrefilled, note, places, submitLabel = 'OK posted! Check for it!'} = posting
  const isOpened = openedFor === proofText
  const openForm = () => {
    setOpenedFor(proofText)
    openWebURL(form?.url)
  }
  // With a form there are three stages: at first only its button, after opening it only the check,
  // and after an error both, with the form's button now secondary.
  const buttons = (
    <>
      {(!form || isOpened) && (
        <WaitingButton
          fullWidth
          label={submitLabel}
          waitingKey={waitingKey}
          onClick={() => dispatch(createCheckProof())}
        />
      )}
      {/* Without it, a proof that wasn't found couldn't be posted again. */}
      {form && (!isOpened || !!errorText) && (
        <Button fullWidth label={form.label} mode={isOpened ? 'Secondary' : 'Primary'} onClick={openForm} />
      )}
    </>
  )
  // The proof text is offered for copying unless the posting is prefilled. The links use their URL
  // as key, so no two places may share one.
  return (
    <ProofModal buttons={buttons} error={errorText} onCancel={cancel}>
      <PlatformIcon overlay="icon-proof-unfinished" platform={platform} />
      <ProvedName name={username} platform={platform} />
      {instructions && <Instructions text={instructions} />}
      {places && (
        <Box2 fullWidth direction="vertical" gap="tiny">
          {places.map(({label, url}) => (
            <Text key={url} center type="BodyPrimaryLink" onClick={() => openWebURL(url)}>
              {label}
            </Text>
          ))}
        </Box2>
      )}
      {!isPrefilled && !!proofText && <CopyableText value={proofText} />}
      {note && (
        <Text center type="Body">
          {note}
        </Text>
      )}
    </ProofModal>
  )
}

/**
 * Asterisks mark italics: "Post *this* now" splits into "Post ", "this" and " now", and the pieces
 * at odd indexes are slanted. A text that begins with an asterisk works too, as its first piece is
 * then empty. The asterisks must come in pairs, or all that follows the last one turns italic.
 */
const Instructions = ({text}: {text: string}) => (
  <Text center heading type="BodySemibold">
    {text.split('*').map((words, index) =>
      index % 2 ? (
        <Text key={words} type="BodySemiboldItalic">
          {words}
        </Text>
      ) : (
        words
      )
    )}
  </Text>
)
