/*
 * Shows the two choices for encrypting and sends each change to the store at once. The boxes keep
 * no state of their own, so a tick appears when the store has changed.
 */
import {Box2, Checkbox} from '@/common-adapters'
import {createSetEncryptOptions} from '@/constants/actions/crypto'
import {useDispatch, useSelector} from '@/util/container'
import {useIsRunning} from '../use-operation'

/**
 * With hasSBS both boxes are locked and the first is shown ticked, whatever includeSelf holds.
 * Without recipients only the first is locked, so signing can still be chosen.
 */
export const EncryptOptions = () => {
  const dispatch = useDispatch()
  const {hasRecipients, hasSBS, hideIncludeSelf} = useSelector(({crypto}) => crypto.encrypt.meta)
  const options = useSelector(({crypto}) => crypto.encrypt.options)
  // Somebody without an account gets the key later, from one of the sender's devices.
  const isLocked = useIsRunning('encrypt') || hasSBS
  return (
    <Box2 direction="horizontal" gap="small" style={{flexWrap: 'wrap', rowGap: 0}}>
      {!hideIncludeSelf && (
        <Checkbox
          checked={hasSBS || options.includeSelf}
          disabled={isLocked || !hasRecipients}
          label="Include yourself"
          onCheck={includeSelf => dispatch(createSetEncryptOptions({options: {includeSelf}}))}
        />
      )}
      <Checkbox
        checked={options.sign}
        disabled={isLocked}
        label="Sign"
        onCheck={sign => dispatch(createSetEncryptOptions({options: {sign}}))}
      />
    </Box2>
  )
}
