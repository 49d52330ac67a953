import {useState} from 'react'
import {ErrorBanner, Icon, NewInput, Text} from '@/common-adapters'
import {createSubmitPaperkey} from '@/constants/actions/provision'
import {SignupScreen} from '@/login/frame'
import {globalStyles} from '@/styles'
import {useSelector} from '@/util/container'
import {HiddenString} from '@/util/hidden-string'
import {useNavigate} from '@/util/use-navigate'
import {useQuestion} from './use-question'

interface Props {
  error: string
  /** How the key begins. */
  hint?: string
  onBack: () => void
  onSubmit: (paperKey: string) => void
  passwordRecovery?: boolean
  waiting: boolean
}

/** A whole screen on which the user types the words of a paper key. */
export const PaperKey = ({error, hint, onBack, onSubmit, passwordRecovery, waiting}: Props) => {
  const [text, setText] = useState('')
  const isEmpty = text.trim() === ''
  const submit = () => {
    if (!isEmpty && !waiting) onSubmit(text)
  }
  return (
    <SignupScreen
      noBackground
      banners={!passwordRecovery && <ErrorBanner error={error} />}
      buttons={[{disabled: isEmpty, label: 'Continue', onClick: submit, type: 'Success', waiting}]}
      title={passwordRecovery ? 'Recover password' : 'Enter paper key'}
      onBack={onBack}
    >
      <Icon type={passwordRecovery ? 'icon-paper-key-96' : 'icon-paper-key-64'} />
      {!!hint && <Text type={passwordRecovery ? 'BodySmall' : 'Header'}>{hint}</Text>}
      <NewInput
        autoFocus
        multiline
        containerStyle={globalStyles.fullWidth}
        error={error !== ''}
        placeholder={passwordRecovery ? 'Type your paper key' : 'Type in your entire paper key'}
        rowsMax={3}
        rowsMin={3}
        style={globalStyles.fontTerminal}
        // A password manager would offer to keep it.
        textContentType="none"
        textType="Body"
        value={text}
        onChangeText={setText}
        onEnterKeyDown={submit}
      />
      {passwordRecovery && error !== '' && (
        <Text center type="BodySmallError">
          {error}
        </Text>
      )}
    </SignupScreen>
  )
}

export const PaperKeyContainer = () => {
  const {close} = useNavigate()
  const name = useSelector(({provision}) => provision.codePageOtherDevice.name)
  const {answer, error, waiting} = useQuestion()
  return (
    <PaperKey
      error={error}
      hint={`${name}...`}
      waiting={waiting}
      onBack={close}
      onSubmit={text => answer(createSubmitPaperkey({paperkey: new HiddenString(text)}))}
    />
  )
}
