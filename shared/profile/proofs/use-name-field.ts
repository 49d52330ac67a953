import {useState} from 'react'
import {createSubmitUsername, createUpdateUsername} from '@/constants/actions/profile'
import {waitingKey} from '@/constants/profile'
import type {Action} from '@/util/action'
import {useAnyWaiting, useDispatch, useSelector} from '@/util/container'

/** The name as it is typed. It begins as the one that was refused. */
export const useNameField = (createSubmit: () => Action = createSubmitUsername) => {
  const dispatch = useDispatch()
  const [text, setText] = useState(useSelector(({profile}) => profile.username))
  const waiting = useAnyWaiting(waitingKey)
  const username = text.trim()
  const submit = () => {
    if (!username || waiting) return
    dispatch(createUpdateUsername({username}))
    dispatch(createSubmit())
  }
  return {
    button: {disabled: !username, onClick: submit, waiting},
    input: {autoFocus: true, onChangeText: setText, onEnterKeyDown: submit, value: text},
  }
}
