import {ErrorBanner, Icon, Text} from '@/common-adapters'
import {createSubmitGPGMethod, createSubmitGPGSignOK} from '@/constants/actions/provision'
import {centered, SignupScreen} from '@/login/frame'
import {useSelector} from '@/util/container'
import {useNavigate} from '@/util/use-navigate'
import {useQuestion} from './use-question'

/** For an account that has only a PGP key to vouch for this phone. */
export const GPGSign = () => {
  const {close} = useNavigate()
  const importError = useSelector(({provision}) => provision.gpgImportError)
  const {answer, waiting} = useQuestion()
  const hasFailed = importError !== undefined
  const choices = hasFailed
    ? ([
        ['Sign with GPG', createSubmitGPGSignOK({accepted: true})],
        ['Cancel', createSubmitGPGSignOK({accepted: false})],
      ] as const)
    : ([
        ['Import my key', createSubmitGPGMethod({exportKey: true})],
        ['Sign with GPG', createSubmitGPGMethod({exportKey: false})],
      ] as const)
  return (
    <SignupScreen
      noBackground
      banners={<ErrorBanner error={importError} />}
      buttons={choices.map(([label, action], index) => ({
        disabled: waiting,
        label,
        mode: index === 0 ? 'Primary' : 'Secondary',
        onClick: () => answer(action),
      }))}
      contentContainerStyle={centered}
      title="Authorize this device"
      onBack={close}
    >
      <Icon type="icon-pgp-key-64" />
      <Text center type="Body">
        {hasFailed
          ? 'Your PGP key could not be imported. GPG can sign with it instead, and the key stays where it is.'
          : 'Your PGP key can authorize this phone. Zarnith can import the key, or ask GPG to sign with it.'}
      </Text>
    </SignupScreen>
  )
}
