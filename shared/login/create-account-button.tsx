import {Button} from '@/common-adapters'
import type {ButtonProps} from '@/common-adapters/buttons/button'
import {createRequestAutoInvite} from '@/constants/actions/signup'
import {useDispatch} from '@/util/container'

export const CreateAccountButton = ({mode}: Pick<ButtonProps, 'mode'>) => {
  const dispatch = useDispatch()
  return (
    <Button
      fullWidth
      label="Create an account"
      mode={mode}
      onClick={() => dispatch(createRequestAutoInvite())}
    />
  )
}
