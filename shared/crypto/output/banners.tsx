import {Banner, BannerParagraph, ErrorBanner} from '@/common-adapters'
import {unknownSigner} from '@/constants/crypto/messages'
import {tarnwrapDocumentation} from '@/constants/crypto/operations'
import {useSelector} from '@/util/container'
import openURL from '@/util/open-url'
import {useOperation} from '../use-operation'

const link = {onClick: () => openURL(tarnwrapDocumentation), text: 'Tarnwrap'}

export const EncryptOutputBanner = () => {
  const {meta, options, recipients} = useSelector(({crypto}) => crypto.encrypt)
  const readers = `${options.includeSelf ? 'you and ' : ''}${recipients.length > 1 ? 'your recipients' : recipients[0]}`
  return (
    <Banner narrow color="grey">
      <BannerParagraph
        bannerColor="grey"
        content={['This is your encrypted message, using ', link, ". It's also called ciphertext."]}
      />
      {meta.hasRecipients && (
        <BannerParagraph
          bannerColor="grey"
          content={`Share it however you like. Only ${readers} can decipher it.`}
        />
      )}
    </Banner>
  )
}

export const SignOutputBanner = () => (
  <Banner narrow color="grey">
    <BannerParagraph
      bannerColor="grey"
      content={['This is your signed message, using ', link, '. Anyone who has it can verify you signed it.']}
    />
  </Banner>
)

export const OutdatedBanner = () => (
  <Banner color="yellow">Your text has changed since. This is the result for the earlier one.</Banner>
)

/** The service reads out the text even if nobody vouches for it. */
export const VerifyOutputBanner = () => {
  const {outputSigned} = useOperation('verify')
  return <ErrorBanner error={outputSigned ? '' : unknownSigner} />
}
