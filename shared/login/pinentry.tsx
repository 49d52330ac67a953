import {useState} from 'react'
import {
  Checkbox,
  ErrorBanner,
  Icon,
  KeyboardAvoidingView2,
  ModalLayer,
  PasswordInput,
  SafeAreaView,
  Text,
} from '@/common-adapters'
import {createOnCancel, createOnSubmit} from '@/constants/actions/pinentry'
import {PassphraseType} from '@/constants/protocol/zarnith1'
import {globalStyles, styleSheetCreate} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import {SignupScreen} from './frame'

/** Covers the app while the service, of its own accord, waits for a password or a paper key. */
export const Pinentry = () => {
  const styles = useStyles()
  const dispatch = useDispatch()
  const {cancelLabel, prompt, retryLabel, showTyping, submitLabel, type, windowTitle} = useSelector(
    ({pinentry}) => pinentry
  )
  const [password, setPassword] = useState('')
  const [isShown, setIsShown] = useState(false)
  const isPaperKey = type === PassphraseType.paperKey
  const cancel = () => dispatch(createOnCancel())
  const submit = () => password && dispatch(createOnSubmit({password}))
  return (
    <ModalLayer style={styles.layer} onBack={cancel}>
      <KeyboardAvoidingView2>
        <SafeAreaView style={globalStyles.flexOne}>
          <SignupScreen
            noBackground
            banners={<ErrorBanner error={retryLabel} />}
            buttons={[{disabled: !password, label: submitLabel || 'Continue', onClick: submit}]}
            leftActionText={cancelLabel || 'Cancel'}
            title={windowTitle}
            onBack={cancel}
          >
            {isPaperKey && <Icon type="icon-paper-key-64" />}
            <Text center type="Body">
              {prompt}
            </Text>
            <PasswordInput
              autoFocus
              placeholder={isPaperKey ? 'Paper key' : 'Password'}
              showTyping={isShown}
              textContentType={isPaperKey ? 'none' : 'password'}
              value={password}
              onChangeText={setPassword}
              onEnterKeyDown={submit}
            />
            {showTyping?.allow && (
              <Checkbox checked={isShown} label={showTyping.label} onCheck={setIsShown} />
            )}
          </SignupScreen>
        </SafeAreaView>
      </KeyboardAvoidingView2>
    </ModalLayer>
  )
}

const useStyles = styleSheetCreate(colors => ({
  layer: {backgroundColor: colors.white},
}))
