import {Text} from '@/common-adapters'
import {createNavigateUp, createPopStack} from '@/constants/actions/route-tree'
import {useDispatch, useSelector} from '@/util/container'
import {centered, SignupScreen} from '../frame'

/** The recovery may have signed the user in before it failed. */
export const RecoveryError = () => {
  const dispatch = useDispatch()
  const error = useSelector(({recoverPassword}) => recoverPassword.error.stringValue())
  const loggedIn = useSelector(({config}) => config.loggedIn)
  const goBack = () => dispatch(loggedIn ? createNavigateUp() : createPopStack())
  return (
    <SignupScreen
      buttons={[{label: 'Back', onClick: goBack}]}
      contentContainerStyle={centered}
      title={loggedIn ? 'Error' : 'Recover password'}
      onBack={goBack}
    >
      <Text center type="Header">
        Password recovery failed
      </Text>
      <Text center type="Body">
        {error}
      </Text>
    </SignupScreen>
  )
}
