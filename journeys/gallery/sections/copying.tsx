import {useState} from 'react'
import {CopyableText, CopyText} from '@/common-adapters'
import {Sample} from '../sample'
import type {Section} from '../sections'

const SecretKey = () => {
  const [text, setText] = useState('')
  const load = () => setTimeout(() => setText('SBX7KQ2JWN5Q4LZ3DRM6'), 800)
  return (
    <CopyText
      hideOnCopy
      withReveal
      buttonType="Wallet"
      loadText={load}
      placeholderText="fetching and decrypting secret key..."
      text={text}
      onCopy={() => setText('')}
    />
  )
}

const Samples = () => (
  <>
    <Sample title="A text, a long one, one that is no longer of use">
      <CopyText text="zarnith://team/acme/kitchen" />
      <CopyText text="zarnith://private/alice,bob,carol,dave/holidays/2026/pictures.zip" />
      <CopyText disabled text="https://zarnith.org/i/t/8fj2k" />
    </Sample>
    <Sample title="Several lines, to share">
      <CopyText
        multiline
        shareSheet
        text="Alice invites you to the team acme.kitchen: https://zarnith.org/t/acme.kitchen"
      />
    </Sample>
    <Sample title="A secret, fetched when it is wanted">
      <SecretKey />
    </Sample>
    <Sample title="A text that copies itself">
      <CopyableText value="I am alice on zarnith. Proof: kQ8hT2mB" />
      <CopyableText value="Verifying myself: I am alice on zarnith, and this page says so because I can write on it, which nobody else can. kQ8hT2mBx7" />
    </Sample>
  </>
)

export default {Samples, title: 'Copying'} satisfies Section
