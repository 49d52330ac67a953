import {Button} from '@/common-adapters'
import type {ButtonProps} from '@/common-adapters/buttons/button'
import {createRequestAutoInvite} from '@/constants/actions/signup'
import {useDispatch} from '@/util/container'

export const CreateAccountButton = (props: Pick<ButtonProps, 'disabled' | 'mode'>) => {
  const dispatch = useDispatch()
  return (
    <Button
      {...props}
      fullWidth
      label="Create an account"
      onClick={() => dispatch(createRequestAutoInvite())}
    />
  )
}
