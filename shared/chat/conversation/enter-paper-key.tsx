import {KeyboardAvoidingView2, SafeAreaView} from '@/common-adapters'
import {createNavigateUp} from '@/constants/actions/route-tree'
import {createCheckPaperKey} from '@/constants/actions/unlock-folders'
import type {RouteOptions} from '@/constants/routes/route-table'
import {niceError} from '@/engine/errors'
import {PaperKey} from '@/provision/paper-key'
import {globalStyles} from '@/styles'
import {useDispatch} from '@/util/container'
import {useDialogCall} from '@/util/use-dialog-call'
import {useNavigate} from '@/util/use-navigate'

/** Unlocks the conversations that wait for one of the user's keys. */
export const EnterPaperKey = () => {
  const dispatch = useDispatch()
  const {close} = useNavigate()
  // The conversation below is still locked for a moment, so it is left too.
  const leave = () => {
    dispatch(createNavigateUp())
    dispatch(createNavigateUp())
  }
  const {error, submit, waiting} = useDialogCall((paperKey: string) => createCheckPaperKey({paperKey}), leave)
  return (
    <KeyboardAvoidingView2>
      <SafeAreaView style={globalStyles.flexOne}>
        <PaperKey error={error ? niceError(error) : ''} waiting={waiting} onBack={close} onSubmit={submit} />
      </SafeAreaView>
    </KeyboardAvoidingView2>
  )
}
EnterPaperKey.navigationOptions = {headerShown: false} satisfies RouteOptions
