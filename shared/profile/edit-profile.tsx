/*
 * Edits the user's full name, bio and location. The state holds typed text alone, which is laid
 * over the profile from the store to give the values shown. Saving sends all three values,
 * whichever of them was changed, and closes the page through useDialogCall.
 */
import {useState} from 'react'
import {
  Box,
  ErrorBanner,
  footerWith,
  LabeledInput,
  Modal,
  Text,
  useModalHeaderTitleAndCancel,
} from '@/common-adapters'
import {createEditProfile} from '@/constants/actions/profile'
import {getDetails} from '@/constants/tracker'
import {globalMargins} from '@/styles'
import {useSelector} from '@/util/container'
import {useDialogCall} from '@/util/use-dialog-call'
import {useNavigate} from '@/util/use-navigate'

const maxBioLength = 255
/**
 * The literal names also make up the type Field, so a name added here needs an entry in values as
 * well, or the lookups there won't compile.
 */
const fields = ['bio', 'fullname', 'location'] as const

type Field = (typeof fields)[number]

export const EditProfile = () => {
  const {close} = useNavigate()
  const details = useSelector(state => getDetails(state, state.config.username))
  // What is left alone follows the profile, which may still be loading.
  const [typed, setTyped] = useState<Partial<Record<Field, string>>>({})
  // Typed text wins over the profile. The defaults replace undefined only, so a field that the
  // user has emptied stays empty instead of falling back to the old text.
  const {bio = '', fullname = '', location = ''} = {...details, ...typed}
  const values = {bio, fullname, location}
  const {error, submit, waiting} = useDialogCall(() => createEditProfile(values), close)
  // An undefined bio means that the profile hasn't arrived. Saving must wait for it, or the empty
  // defaults would be sent in place of the real values.
  const isLoaded = details.bio !== undefined
  // Else the button would be off without a word.
  const whyNotLoaded = !isLoaded && details.state === 'error' && details.reason
  // A bio of 255 passes and one of 256 doesn't. The length counts UTF-16 units, so a single emoji
  // can take two or more.
  const isTooLong = bio.length > maxBioLength
  // Compared with the profile and not with what was typed, so a field that is typed back to its
  // old text no longer counts as changed.
  const canSave = isLoaded && !isTooLong && fields.some(field => values[field] !== details[field])
  // Checks again because the Enter key in the location field calls this directly, past the
  // disabled button.
  const save = () => canSave && submit()
  const bound = (field: Field) => ({
    onChangeText: (text: string) => setTyped({...typed, [field]: text}),
    value: values[field],
  })
  return (
    <Modal
      banners={<ErrorBanner error={error ?? whyNotLoaded} />}
      footer={footerWith({disabled: !canSave, label: 'Save', onClick: save, waiting})}
      header={useModalHeaderTitleAndCancel('Edit Profile', close, waiting)}
    >
      <Box style={form}>
        <LabeledInput {...bound('fullname')} autoFocus autoCapitalize="words" placeholder="Full name" />
        <LabeledInput
          {...bound('bio')}
          autoCorrect
          multiline
          autoCapitalize="sentences"
          error={isTooLong}
          placeholder="Bio"
          rowsMax={7}
          rowsMin={7}
          textType="Body"
        />
        {isTooLong && <Text type="BodySmallError">Bio too long, sorry</Text>}
        <LabeledInput
          {...bound('location')}
          autoCapitalize="words"
          placeholder="Location"
          onEnterKeyDown={save}
        />
      </Box>
    </Modal>
  )
}

const form = {alignSelf: 'stretch', gap: globalMargins.xsmall, padding: globalMargins.small} as const
