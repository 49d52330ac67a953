/*
 * Asks what is to be proved on the platform chosen in the store. A table gives each platform its
 * wording and, for the two kinds of address, an action of its own. That action goes to
 * useNameField, which supplies the props of the button and the field.
 */
import {Box, Button, LabeledInput, PlatformIcon, Text} from '@/common-adapters'
import {createSubmitBTCAddress, createSubmitZcashAddress} from '@/constants/actions/profile'
import type {Platform} from '@/constants/proofs'
import type {Action} from '@/util/action'
import {useSelector} from '@/util/container'
import {ProofModal, useCancelProof} from './modal'
import {useNameField} from './use-name-field'

interface Form {
  header: string
  /**
   * Serves as the field's placeholder, so it can be an example of what to type.
   */
  label: string
  /**
   * Set for the addresses only. Its presence also decides whether the page is locked while
   * waiting.
   */
  submit?: () => Action
  /**
   * The text of a tip is its React key, so the tips of one form must differ.
   */
  tips?: ReadonlyArray<string>
}

/**
 * For GitHub this gives "Prove your GitHub identity" and "Your GitHub username".
 */
const account = (site: string) => ({header: `Prove your ${site} identity`, label: `Your ${site} username`})

/**
 * A platform without an entry renders nothing on this page.
 */
const forms: Partial<Record<Platform, Form>> = {
  btc: {header: 'Set a Bitcoin address', label: 'Your Bitcoin address', submit: createSubmitBTCAddress},
  dns: {header: 'Prove your domain', label: 'example.com'},
  facebook: account('Facebook'),
  github: account('GitHub'),
  hackernews: {
    ...account('Hacker News'),
    tips: ['• You must have karma ≥ 2', '• You must enter your uSeRName with exact case'],
  },
  http: {header: 'Prove your http website', label: 'http://www.example.com'},
  https: {header: 'Prove your https website', label: 'https://www.example.com'},
  reddit: account('Reddit'),
  twitter: account('Twitter'),
  web: {header: 'Prove your website', label: 'www.example.com'},
  zcash: {
    header: 'Set a Zcash address',
    label: 'Your z_address or t_address',
    submit: createSubmitZcashAddress,
  },
}

/** Asks for the account, the site or the address that is to be proved. */
export const ProveEnterUsername = () => {
  const {errorText, platform} = useSelector(({profile}) => profile)
  const form = platform && forms[platform]
  const cancel = useCancelProof()
  // Called even when there is no form, because a hook may not come after the early return.
  const {button, input} = useNameField(form?.submit)
  if (!form) return null
  // Cancelling is locked only while an address is being submitted. For the other platforms the
  // user can still give up during the wait.
  return (
    <ProofModal
      buttons={<Button fullWidth label="Continue" {...button} />}
      error={errorText}
      isLocked={!!form.submit && button.waiting}
      onCancel={cancel}
    >
      <Text center type="Header">
        {form.header}
      </Text>
      <PlatformIcon overlay="icon-proof-unfinished" platform={platform} />
      <LabeledInput {...input} error={!!errorText} placeholder={form.label} />
      {form.tips && (
        <Box>
          {form.tips.map(tip => (
            <Text key={tip} type="BodySmallSemibold">
              {tip}
            </Text>
          ))}
        </Box>
      )}
    </ProofModal>
  )
}
